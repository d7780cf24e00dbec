/*
 * Merges six tables of drawing functions into one lookup by shape name; a name in two tables takes
 * the later entry.
 */
import { care } from './care'
import { clothes } from './clothes'
import { food } from './food'
import { home } from './home'
import type { ShapeName } from './names'
import type { Draw } from './paint'
import { things } from './things'
import { vessels } from './vessels'

export const shapes: Record<ShapeName, Draw> = {
  ...vessels,
  ...home,
  ...clothes,
  ...care,
  ...food,
  ...things,
}
