import { sample } from '../engine/samples'

sample('/dev/components', {}, { title: '组件一览' })
