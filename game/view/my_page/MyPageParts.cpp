/*
 * Fills the home screen from one data model and refreshes it when the screen comes back. SetUI
 * hands the values to the entries, the cleaning button, the banners and the footer, then marks the
 * parts as filled; from then on OnEnable renews the level and gauges. Whether a raid boss exists
 * comes from the header instead, which may be ready later, so a routine waits for it.
 */
#include "game/view/my_page/MyPageParts.h"

#include "engine/core/Log.h"
#include "game/global/ToStringExtand.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/mst/TimeWindow.h"
#include "game/model/my_page/MyPageDataModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/my_page/popup/RoyalUserServiceInfoPopup.h"

namespace Varek::View::MyPage {

void MyPageStatusParts::SetUserLevelValue() {
  const auto user = UserModelRepository::GetOwn();
  SetUserRankValueNumText(user->level);
  staminaGauge->SetStaminaPercentGaugeBar();
  expGauge->SetExpPercentGaugeBar(user->exp, user->LevelupExp());
}

void MyPageStatusParts::SetUserRankValueNumText(int rank) {
  // A negative rank leaves the old text standing; SetUserLevelValue still goes on to the gauges.
  if (rank < 0) return Log::Debug("値が存在しない");
  userRankValueText->SetText(ToStringExtand::ToStringWithComma(rank));
}

void MyPageStatusParts::SetGaugesShown(bool isShown) {
  expGauge->GetObject().SetActive(isShown);
  staminaGauge->GetObject().SetActive(isShown);
  // Stamina may have changed while the gauge was hidden, so it is read again on the way back.
  if (isShown) staminaGauge->SetStaminaPercentGaugeBar();
}

Routine MyPageStatusParts::ShowEffectCleanBloodCharge() {
  constexpr double chargeTime = 2;
  staminaGauge->GetObject().SetActive(false);
  effectCleanBloodCharge->SetActive(true);
  co_await Seconds(chargeTime);
  // Brings back both gauges, though only stamina was hidden above, and refreshes the stamina with
  // them.
  ShowGaugeBar();
}

// Also on the return from a detail screen, where the player may have spent or gained something.
void MyPageParts::OnEnable() {
  // Before the first SetUI has run there is nothing to refresh.
  if (!isFilled) return;
  statusParts->SetUserLevelValue();
  // If the header hadn't answered when the screen was left, the wait is started again.
  if (!isRaidKnown) StartTask(SetGveButton());
}

void MyPageParts::SetUI(const MyPageDataModel& home, bool isGvgTournamentButton) {
  const bool hasGuildReleased = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased();
  statusParts->SetUserLevelValue();
  ownEntries->SetPresentboxButtonView(home.presentNum);
  ownEntries->SetNightmareSearchButtonView(home.NightmareSearchButtonType(), home.NightmareSearchCount());
  ownEntries->SetBbsButtonView();
  ownEntries->SetMissionBadge(home.missionClearCount);
  guildEntries->SetInvitationRequestButtonView(home.guildInvitationCount);
  guildEntries->SetGuildRankingValueNumText(hasGuildReleased, GuildModelRepository::GetOwn()->IsAffiliation(),
                                            home.myRankAtGuild);
  guildEntries->SetGvgTournamentButtonView(isGvgTournamentButton);
  guildEntries->SetVozQualifierIcon(home.vozQualifierStatus, hasGuildReleased);
  // The model may come without tournament data; the entry then keeps its present state.
  if (home.vozTournamentInfo) guildEntries->SetVozTournamentIcon(*home.vozTournamentInfo);
  ShowCleaning(home);
  AsyncLoadBanner(home.bannerMstIds);
  FooterCanvas::Instance()->SetChatBadgeActive(home.ReceivedNewMessage());
  StartTask(SetGveButton());
  // Set after the parts have been given their values, because OnEnable takes it as leave to
  // refresh them.
  isFilled = true;
}

void MyPageParts::ShowCleaning(const MyPageDataModel& home) {
  const CleanInfoData& info = home.cleanInfoData;
  cleaningButtonView->isRoyalUser = !RoyalUserServiceInfoPopup::InitialData::Of(home).royalUserServiceInfos.empty();
  cleaningButtonView->enemyExpBonusRate = info.enemyExpBonusRate;
  cleaningButtonView->SetCleaningTime(info.remainingSecond, info.remainingSecondUnlimitedCleaining(),
                                      info.cleanTicketNum);
  cleaningButtonView->SetCleanButton(info.cleanButtonType);
}

void MyPageParts::AsyncLoadBanner(const std::vector<int>& bannerMstIds) {
  std::vector<BannerDataModel> banners;
  for (const int id : bannerMstIds) {
    // An id without a record is logged and left out, and the remaining banners still go through.
    if (auto banner = BannerDataModelRepository::GetByBannerMstId(id)) {
      banners.push_back(std::move(banner));
    } else {
      Log::Error("recordが存在しないデータがあります。BannerMstを確認して下さい。");
    }
  }
  // Without a usable banner, the badge and the banner view both stay as they are.
  if (banners.empty()) return;
  if (auto sale = ChooseBadge(banners, ServerTime::Now())) mypageBadgeButton->SetBannerDataModel(std::move(sale));
  myPageBannerParts->SetView(banners);
}

BannerDataModel MyPageParts::ChooseBadge(const std::vector<BannerDataModel>& banners, DateTime now) {
  using Model::Mst::ActualEnd;
  BannerDataModel chosen;
  for (const auto& banner : banners) {
    const bool hasBadge = !banner->badgeAssetBundleName.empty() && !banner->badgeResourceName.empty();
    const bool isOn = now <= ActualEnd(banner.BadgeEndTime()) && now <= ActualEnd(banner.EndTime());
    // A tie keeps the earlier banner, since only a greater priority replaces it: of 5, 9 and 9 the
    // second wins. The end moments themselves still count as on.
    if (hasBadge && isOn && (!chosen || banner->priority > chosen->priority)) chosen = banner;
  }
  return chosen;
}

Routine MyPageParts::SetGveButton() {
  // Header and data are both tested again until they exist, as the next line dereferences them.
  co_await Until([] { return HeaderCanvas::Instance() && HeaderCanvas::Instance()->GveInfo(); });
  guildEntries->SetRaidAppearButtonView(HeaderCanvas::Instance()->GveInfo()->isRaidBossExist);
  isRaidKnown = true;
}

}  // namespace Varek::View::MyPage
