import express, { type RequestHandler } from 'express';
import { Refusal } from './refusal';

const read: RequestHandler = async (req, _res, next) => {
  if (!req.is('multipart/form-data')) return next();
  const headers = { 'Content-Type': req.get('Content-Type')! };
  const form = await new Response(req.body as Buffer<ArrayBuffer>, { headers }).formData().catch(() => {
    throw new Refusal(400, 'ERR_BODY');
  });
  const fields = Array.from(form, ([name, value]) => [
    name,
    typeof value === 'string' ? value : { name: value.name, type: value.type, size: value.size },
  ]);
  req.body = Object.fromEntries(fields) as unknown;
  next();
};

/** Forms with files: the text of each field, and of a file what it is. */
export const multipart = [express.raw({ type: 'multipart/form-data', limit: '100mb' }), read];
