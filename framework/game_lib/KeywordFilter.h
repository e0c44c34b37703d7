#pragma once
#include <functional>
#include <string>

#include "partner/KeywordFilterResult.h"

namespace Korvo::GameLib {

// Judges what a player is about to publish: by the words of the game's server, then by the partner's moderation. Every
// text that others can read passes here first. Main thread only.
class KeywordFilter {
 public:
  using Result = HolvetGameLib::KeywordFilter::Result;  // BLACK, GRAY, OK, ERROR
  using OnResult = std::function<void(Result)>;

  // Fetches the partner's words. Whoever asks while that is under way hears of the same end.
  static void Load(std::function<void()> onSuccess, std::function<void()> onFailure);

  // False: the player may not chat, and nothing is checked. Otherwise the result comes once, now or later. A text that
  // could not be checked is an ERROR, never OK.
  static bool Filter(const std::string& text, OnResult onResult);
  // Also by the words that count where players of all servers meet.
  static bool CheckGlobalFilterAfterFilter(const std::string& text, OnResult onResult);

  static bool IsRestricted();  // the player may not chat
  // Of the last load that failed.
  static int ErrorCode();
  static const std::string& ErrorDescription();

  // By one of the game server's lists alone.
  static bool ContainsPlatformSpecificNgWord(const std::string& text);
  static bool IsNgwordIntoGlobalKeyword(const std::string& text);
  static bool IsNgwordIntoGlobalRegularExpression(const std::string& text);
  static bool IsGlobalNgWord(const std::string& text);  // by either of the last two
};

}  // namespace Korvo::GameLib

namespace Korvo {
using GameLib::KeywordFilter;
}  // namespace Korvo
