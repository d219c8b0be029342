import express from 'express';

export function sandbox(): express.Express {
  return express();
}
