// Defines the one global object that the drawing library needs, and that Node lacks.
(globalThis as { navigator?: unknown }).navigator ??= { userAgent: 'node' };
