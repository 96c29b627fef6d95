// Node lacks the one thing that the drawing library asks for when it is loaded.
(globalThis as { navigator?: unknown }).navigator ??= { userAgent: 'node' };
