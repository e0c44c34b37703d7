#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Varek.h"

namespace Quarn {

// Cleans and judges what players type.
class InputFilter {
 public:
  // Without tags such as <color=red>, and without white space unless useSpace.
  static std::string TextFilter(std::string_view inputName, bool useSpace);
  static bool IsJapanese(std::string_view text);

  enum class InputFilterType { NICK, CHAT };
  // The words that no name and no message may hold, in all languages. What can't be read leaves the old ones.
  // A load that still runs is stopped, and never calls back.
  static void LoadKeywordFilter(Callback<> onComplete = {});
  static void UnLoadKeywordFilter();
  // {"KRNICKList": [{"TID": 1, "Keyword": "…"}], "ENNICKList": …}, and "KRCHATList" for messages.
  static void SetKeywords(InputFilterType type, std::string_view document);
  // A name with such a word is refused: none. In a message each of them is hidden by asterisks.
  static std::optional<std::string> KeywordFilter(InputFilterType type, std::string_view target);
};

}  // namespace Quarn
