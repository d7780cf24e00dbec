/*
 * Builds the form for adding and editing from the shared patient definition.
 */
import { definePersonForm } from '@/modules/people/definePersonForm'
import { patients } from '../patients'

export default definePersonForm(patients)
