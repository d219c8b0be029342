/*
 * Holds the settings that the meter scanner passes to the kit unchanged. The first two segments,
 * "Analog" and "Digital", share the automatic mode that is also the one set at the start; "Dial"
 * has a mode of its own. Titles and modes are two lists in the same order, so a new segment needs
 * an entry in both. Colours are hex digits without a leading "#".
 */
import { Injectable } from '@angular/core';

/** How the scanning kit's view looks and behaves, in the kit's own words. */
@Injectable({ providedIn: 'root' })
export class MeterScannerConfigProvider {
  /**
   * Builds a new object at each call, so a change to one result doesn't reach another.
   * `cancelOnResult` goes with the way the scanner service works: it awaits a single result for
   * each scan.
   */
  getScanViewConfig() {
    return {
      cameraConfig: { captureResolution: '1080p', pictureResolution: '1080p' },
      flashConfig: { mode: 'manual', alignment: 'top_right' },
      viewPluginConfig: {
        pluginConfig: {
          id: 'METER_PLUGIN',
          meterConfig: { scanMode: 'auto_analog_digital_meter' },
          cancelOnResult: true,
        },
        cutoutConfig: {
          style: 'rect',
          alignment: 'top',
          strokeWidth: 2,
          strokeColor: 'FFFFFF',
          cornerRadius: 4,
          outerColor: '000000',
          outerAlpha: 0.5,
          feedbackStrokeColor: '0099FF',
          ratioFromSize: { width: 3, height: 1 },
          maxWidthPercent: 90,
          offset: { x: 0, y: 120 },
        },
        options: {
          segmentConfig: {
            titles: ['Analog', 'Digital', 'Dial'],
            modes: ['auto_analog_digital_meter', 'auto_analog_digital_meter', 'dial_meter'],
            'offset.y': -24,
            tintColor: '0099ff',
          },
          doneButton: {
            title: '✕',
            type: 'rect',
            cornerRadius: 0,
            textColor: 'F21C0A',
            textColorHighlighted: 'F21C0A',
            fontSize: 48,
            positionXAlignment: 'center',
            positionYAlignment: 'bottom',
            offset: { x: 0, y: -16 },
          },
        },
        scanFeedbackConfig: {
          style: 'CONTOUR_RECT',
          strokeColor: '0099FF',
          strokeWidth: 2,
          fillColor: '220099FF',
          cornerRadius: 2,
          redrawTimeout: 200,
          animationDuration: 75,
          blinkOnResult: true,
          beepOnResult: true,
          vibrateOnResult: true,
        },
      },
    };
  }
}
