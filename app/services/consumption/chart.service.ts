import { Injectable } from '@angular/core';
import { BarController, BarElement, CategoryScale, Chart, LinearScale } from 'chart.js';
import dataLabels, { type Context } from 'chartjs-plugin-datalabels';
import { germanNumber } from '../general/numbers';

/** Draws bar charts of energy. It brings the chart engine along: load it with `import()`, when one is due. */
@Injectable({ providedIn: 'root' })
export class ChartService {
  constructor() {
    Chart.register(BarController, BarElement, CategoryScale, LinearScale, dataLabels);
    Chart.defaults.font.family = getComputedStyle(document.body).fontFamily;
    Chart.defaults.set('plugins.datalabels', {
      anchor: 'end',
      align: 'end',
      color: 'black',
      offset: 0,
      padding: 2,
      clamp: true,
      font: { size: 12, weight: 'bold' },
      textAlign: 'center',
      formatter: (value: number, { chart, dataset }: Context) => {
        const label = `${germanNumber(value)} kWh`;
        // on a narrow phone neighbours would run into each other
        return chart.width / dataset.data.length < label.length * 7.5 ? label.replace(' ', '\n') : label;
      },
    });
  }

  createChart(values: number[], labels: string[], colors: string[], type: 'bar', canvas: HTMLCanvasElement): Chart {
    const bars = { barThickness: 32, borderColor: 'rgba(30, 162, 177, 1)', borderWidth: 2, backgroundColor: colors };
    return new Chart(canvas, {
      type,
      data: { labels, datasets: [{ data: values, ...bars }] },
      options: {
        maintainAspectRatio: false,
        events: [], // there is no tooltip to wait for
        layout: { padding: { top: 32 } },
        scales: { x: { grid: { display: false }, ticks: { maxRotation: 0, autoSkip: false } }, y: { display: false } },
      },
    });
  }
}
