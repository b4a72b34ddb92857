export { ControlledRadio as Radio } from '@/components/ControlledRadio';
