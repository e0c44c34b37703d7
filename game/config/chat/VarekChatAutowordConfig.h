#pragma once
#include <array>

#include "game/global/language/LocalizationManager.h"

namespace Varek::Config::Chat {

// The moments of a battle at which players say something by themselves.
struct VarekChatAutowordConfig {
  static std::string GetAutowordTitle(int autowordTitleText) {
    static constexpr std::array titles = {"クエスト開始時",         "クエスト参加時（共闘参加）",
                                          "エネミー撃破時",         "チームバーストゲージMAX時",
                                          "HP 30%未満時",           "HP 0%時",
                                          "味方から回復を受けた時", "味方からバフを受けたとき",
                                          "クエストクリア時"};
    return LocalizationManager::LocalizeScript(titles.at(autowordTitleText));
  }
};

}  // namespace Varek::Config::Chat
