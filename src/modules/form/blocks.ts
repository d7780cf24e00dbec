import { defineAsyncComponent } from 'vue'

/** Forms are heavy and few decorated pages have one. */
export const formBlocks = { 'form-page': defineAsyncComponent(() => import('./FormBlock.vue')) }
