#pragma once
#include "common/config/LanguageType.h"
#include "game/Varek.h"

namespace Varek::Config::Chat {

// The languages of the spectators' chat, which have numbers of their own. The others read and write English there.
struct VozChatDefine {
  enum LanguageType { JP = 1, EN, KO, ES };

  static LuskoCommon::LanguageType GetLanguageType(int chatLanguage);
  static LanguageType GetChatLanguageType(LuskoCommon::LanguageType languageType);
};

}  // namespace Varek::Config::Chat

namespace Varek {
using Config::Chat::VozChatDefine;
}
