#pragma once
#include "game/view/common/ExtraMissionNavigationView.h"
#include "game/view/my_page/CleaningButtonView.h"
#include "game/view/my_page/ExtraMissionViews.h"
#include "game/view/my_page/GvgEntryButtons.h"
#include "game/view/my_page/MyPageBannerParts.h"
#include "game/view/my_page/MyPageEntries.h"
#include "game/view/my_page/WorldChatView.h"
#include "game/view/quest_out_battle/StaminaGauge.h"
#include "game/view/quest_result/ExpGauge.h"

namespace Varek::Model::MyPage {
struct MyPageDataModel;
}

namespace Varek::View::MyPage {

// The player's rank with the two gauges. A tap leads to the profile.
class MyPageStatusParts : public ProfileButton {
 public:
  void SetUserLevelValue();
  void SetUserRankValueNumText(int rank);
  void ShowGaugeBar() { SetGaugesShown(true); }
  void HideGaugeBar() { SetGaugesShown(false); }
  // The stamina that the first cleaning has brought flows into the gauge.
  Routine ShowEffectCleanBloodCharge();

 private:
  void SetGaugesShown(bool isShown);

  WIRED(Text, rankCaptionText);
  WIRED(Text, userRankValueText);
  WIRED(Text, expCaptionText);
  WIRED(StaminaGauge, staminaGauge);
  WIRED(ExpGauge, expGauge);
  WIRED(SceneObject, effectCleanBloodCharge);
};

// All that stands around the character on the home screen.
class MyPageParts : public Component {
 public:
  void SetUI(const Model::MyPage::MyPageDataModel& home, bool isGvgTournamentButton);
  // Of those that advertise a sale still, the first of the highest priority; may be none.
  static BannerDataModel ChooseBadge(const std::vector<BannerDataModel>& banners, DateTime now);

  WIRED(MyPageStatusParts, statusParts);
  WIRED(MyPageBannerParts, myPageBannerParts);
  WIRED(MyPageBadgeButton, mypageBadgeButton);
  WIRED(MyPageGuildEntries, guildEntries);
  WIRED(MyPageOwnEntries, ownEntries);
  WIRED(CleaningButtonView, cleaningButtonView);
  WIRED(GvgEntryButtons, gvgEntryButtons);
  WIRED(ExtraMissionOpenButton, extraMissionOpenButton);
  WIRED(ExtraMissionNavigationView, extraMissionNaviPartsQuest);
  WIRED(ExtraMissionNavigationView, extraMissionNaviPartsGuild);  // below the header's button
  WIRED(WorldChatView, worldChatView);
  WIRED_LIST(ExtraMissionNavigationView, extraMissionNaviPartsFooter, 4);  // over the tabs: deck, enhance, gacha

 protected:
  void OnEnable() override;

 private:
  void ShowCleaning(const Model::MyPage::MyPageDataModel& home);
  void AsyncLoadBanner(const std::vector<int>& bannerMstIds);
  Routine SetGveButton();

  bool isFilled = false, isRaidKnown = false;
};

}  // namespace Varek::View::MyPage
