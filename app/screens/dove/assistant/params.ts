export type AssistantParams = {
  DoveConfirmToUseChatGPTScreen: undefined;
  /** The older assistant. */
  DoveChatGPTDetailScreen: undefined;
  /** The newer assistant. */
  DovePakoAIScreen: undefined;
};
