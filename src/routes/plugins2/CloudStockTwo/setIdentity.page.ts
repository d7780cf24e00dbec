export { default } from '@/modules/cloudStock/SetIdentityPage.vue'
