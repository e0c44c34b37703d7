/*
 * Translates between the chat's language numbers and the app's language type, in both directions.
 */
#include "game/config/chat/VozChatDefine.h"

#include "engine/core/Log.h"

namespace Varek::Config::Chat {

using Display = LuskoCommon::LanguageType;

Display VozChatDefine::GetLanguageType(int chatLanguage) {
  switch (chatLanguage) {
    case JP: return Display::JP;
    case EN: return Display::EN;
    case KO: return Display::KR;
    case ES: return Display::ES;
    // An unknown number is logged but still gives a usable language.
    default: Log::Error("chatLanguageTypeが不正"); return Display::EN;
  }
}

VozChatDefine::LanguageType VozChatDefine::GetChatLanguageType(Display languageType) {
  switch (languageType) {
    case Display::JP: return JP;
    case Display::KR: return KO;
    case Display::ES: return ES;
    // No error here: other app languages share the English chat, so translating them back gives
    // EN.
    default: return EN;
  }
}

}  // namespace Varek::Config::Chat
