#pragma once
#include "framework/game_lib/KeywordFilter.h"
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
  // Words that nobody could judge aren't called forbidden, unless the player may not chat.
  static std::string Refusal(KeywordFilter::Result result, const std::string& forbidden = NGWordIncluded()) {
    if (result != KeywordFilter::Result::ERROR || KeywordFilter::IsRestricted()) return forbidden;
    return LocalizationManager::Localize(20998, "通信環境が不安定のため、しばらくお待ち下さい。");
  }
};

}  // namespace Varek::Config
