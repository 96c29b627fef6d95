// The tools that screens share, behind one name. Prefabs, clips and skeletons come from `resources.load`.
export * as ToolsUtil from './tools';
