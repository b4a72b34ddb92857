// A phone's camera sees the real world; only a browser needs controls that stage a scene.
export {};
