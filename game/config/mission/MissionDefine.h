/*
 * Supplies the labels, confirmation questions and page addresses for missions that send the player
 * outside the game. Numbered texts are TextKey constants, the Japanese ones go through
 * LocalizeScript at each call, and the addresses are read from the current Deployment. Picking the
 * variant and opening the page are left to the caller.
 */
#pragma once
#include "framework/config/Deployment.h"
#include "game/data/mission/MissionTypes.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config {

// The texts of missions, and the pages that those outside the game lead to.
struct MissionDefine {
  using ConditionsType = Model::Mission::ConditionsType;
  using OptionType = Model::Mission::OptionType;

  static constexpr TextKey UrlTransitionMissionButtonText{51463}, UrlTransitionMissionConfirmOkButtonText{15696},
      UrlTransitionMissionConfirmPopupText{51464};
  static constexpr TextKey MissionDescriptionRewardCautionText{51770};  // the rank, the other reward's name
  static constexpr TextKey MissionItemViewRewardCautionText{51771};     // the rank

  // Not passed through LocalizeScript, so this label is the same whatever the language.
  static constexpr const char* TwitterMissionButtonText = "Twitter";
  static std::string TwitterMissionConfirmOkButtonText() { return LocalizationManager::LocalizeScript("起動する"); }
  static std::string TwitterFollowMissionConfirmPopupText() {
    // clang-format off
    return LocalizationManager::LocalizeScript("<size=30>起動するを押下するとTwitterを起動します。</size>\n※既にフォロー済みの方も、起動するをタップして\n　Twitterを閲覧することでミッション達成となります。");
    // clang-format on
  }
  static std::string TwitterTweetMissionConfirmPopupText() {
    return LocalizationManager::LocalizeScript("起動するを押下するとTwitterを起動します。");
  }

  static std::string TwitterFollowMissionOpenURL() { return Deployment::Current().socialAccountPage; }
  // No language check is made here; the caller has to choose between this page and the general
  // one.
  static std::string TwitterFollowMissionOpenURLForKr() { return Deployment::Current().socialAccountPageKr; }
  static std::string TwitterTweetMissionOpenURL() { return Deployment::Current().socialPostPage; }
};

}  // namespace Varek::Config
