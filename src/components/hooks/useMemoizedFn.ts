export { useEvent as useMemoizedFn } from '@/core/hooks/useEvent';
