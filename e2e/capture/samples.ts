/*
 * Gives the capture screens the route parameters and exceptions they need to be sampled.
 */
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  ScanPage: { params: { scanType: 'carId', carType: 'HEAD', preCarId: '沪DA1286' } },
  ScanCode: { params: { type: 'CheckIn' } },
  WriteName: {},
  ImageRecognition: { leftBy: '返回' },
  VideoUploadDemo: { needsNoAnswer: true },
});
