#pragma once
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config {

// What a player reads whose text holds a forbidden word.
struct NGWordConfig {
  static std::string NGWordIncluded() {
    return LocalizationManager::Localize(21387, "不適切な文字が含まれている為入力できません。");
  }
  static std::string NGWordIncludedInDeckName() {
    return LocalizationManager::Localize(51179, "デッキ名に不適切な単語が含まれています。");
  }
};

}  // namespace Varek::Config
