import type { Component } from '../../engine/index.ts';
import type { AD } from '../define/AD.ts';

/**
 * The class behind each name of `AD.CptName`, so that opening a screen by its name gives its type. Each class declares
 * itself at the end of its file:
 *
 *     declare module '../../base/assets/Components.ts' {
 *       interface Components {
 *         ViewForge: ViewForge;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the classes add themselves
export interface Components {}

/** The component on the root of the prefab of that name. */
export type ComponentOf<Name extends AD.CptName> = Component &
  (Name extends keyof Components ? Components[Name] : unknown);
