import { defineSamples } from '../support/samples';

export const samples = defineSamples({ DriverAttendance: {} });
