import { Pressable } from '@/components/kit/Pressable';
import { navigate } from '@/core/navigation/root';
import { RecognitionPicture } from './RecognitionPicture';

/** Opens plate recognition, which leaves its result under `saveKey` in the global model. */
export function OcrButton({ saveKey, onOpen }: { saveKey?: string; onOpen?: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label="识别车牌"
      onPress={() => {
        onOpen?.();
        navigate('ImageRecognition', saveKey ? { saveKey } : undefined);
      }}
    >
      <RecognitionPicture kind="ocrRecognition" />
    </Pressable>
  );
}
