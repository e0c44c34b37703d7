#pragma once
#include "engine/data/DateTime.h"
#include "framework/Korvo.h"

namespace Korvo::Purchase {

// The times in the partner's answers, for the player to read. A text that is no time stays as it is.
class GameLibDateTimeConverter {
 public:
  static std::string ConvertStandardDateTime(const std::string& time) { return Convert(time, "yyyy-MM-dd HH:mm"); }
  static std::string ConvertDateTimeYmd(const std::string& time) { return Convert(time, "yyyy-MM-dd"); }

 private:
  static std::string Convert(const std::string& text, std::string_view pattern) {
    const auto time = DateTime::Parse(text);
    return time ? time->ToString(pattern) : text;
  }
};

}  // namespace Korvo::Purchase
