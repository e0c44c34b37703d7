#pragma once
#include "engine/data/DateTime.h"
#include "game/Varek.h"

namespace Quarn {

struct LocalizeUtils {
  // Texts may write both forms of a Korean particle, "책이/가"; this keeps the one that goes with the word before it.
  // Texts of other languages stay as they are.
  static std::string ReplacePostfixString(std::string_view text);
  static bool HasLastElement(char32_t character);  // whether it ends in a consonant when read in Korean

  static bool IsJapanese(std::string_view text);  // holds kana or kanji
  static bool IsEnglish(std::string_view text);   // holds a Latin letter without marks

  // A date without its year by a pattern such as "M/d HH:mm". The day comes first where the player's language wants it.
  static std::string WriteDay(DateTime time, std::string_view pattern);

  // Puts the time left into an item's description: until the end for "{0}", until 5 in Japan's morning for "{1}".
  static std::string CheckAndReplaceRemainTime(std::string_view description, DateTime endTime, bool make2Red);

  // A text out of one of the ZIP files that the server publishes; empty, with a line in the log, when it can't be read.
  static std::string GetDecompressString(std::string_view source, const std::string& fileName);
};

}  // namespace Quarn
