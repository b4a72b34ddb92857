import { Hono } from 'hono';

export const demoPage = new Hono();
