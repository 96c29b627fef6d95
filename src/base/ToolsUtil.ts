// The tools that screens share, behind one name.
export * as ToolsUtil from './tools';
