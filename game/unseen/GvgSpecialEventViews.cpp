// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgSpecialEventViews.h"

#include "common/util/DateUtil.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigModels.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/global/language/TextKey.h"
#include "game/unseen/GvgSpecialEventBackground.h"
#include "game/view/common/Copies.h"
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::View::GvgSpecialEvent {

using Background::GvgSpecialEvent::BackgroundType;
using Background::GvgSpecialEvent::GvgSpecialEventBackground;

namespace {

// Fills the screen of a guild battle event with its period, a stamp per day, and the rewards of
// one guild rank. Both views take the same GetTopRes; the top view also reaches out of itself to
// tint the shared background. Times arrive in Japan time and are converted before the day, weekday
// and hour are written. The reward view sorts the rewards into groups by number of wins and makes
// one copied row for each.
std::string DateText(DateTime inJapan) {
  const DateTime time = ServerTime::GetConvertTimeFromJst(inJapan);
  return LocalizeUtils::WriteDay(time, "M/d") + "(" + DateUtil::GetJapaneseLanguageShortDay(time) + ") " +
         time.ToString("HH:mm");
}

// A rank outside the list, below 0 or past its end, gives "-".
std::string RankName(const std::vector<std::string>& ranks, int rank) {
  return rank >= 0 && rank < std::ssize(ranks) ? ranks[static_cast<size_t>(rank)] : "-";
}

}  // namespace

// --- The days

void GvgSpecialEventTopView::Initialize(const GetTopRes& res) {
  SetBackground(res.winNum);
  periodText->SetText(Format(LocalizationManager::LocalizeScript("開催期間：{0} 〜 {1}"),
                             DateText(res.eventPeriod.startTime), DateText(res.eventPeriod.endTime)));
  const auto& days = res.eventData;
  const int results[] = {days.resultDay1, days.resultDay2, days.resultDay3, days.resultDay4, days.resultDay5};
  // Stops at the shorter of the two, so neither the stamps nor the results are read past their
  // end.
  for (size_t day = 0; day < std::min(stampObjects.size(), std::size(results)); day++) {
    // A negative result turns into a huge number here, so the check below catches it together with
    // those too large. The stamp then keeps its picture.
    const auto result = static_cast<size_t>(results[day]);
    if (result < stampImages->size()) stampObjects[day]->SetSprite(SpriteSource::Find(stampImages->at(result)));
  }
  // Complete only when the wins equal the number of days.
  completeBackground->SetActive(res.winNum == res.maxDayNum);
  showWebViewPopupButton->SetWebViewUrl(Format(ScreenNames::announceBodyUrl, res.detailRulePageAnnounceMstId, 1));
}

void GvgSpecialEventTopView::SetBackground(int winNum) {
  const auto canvas = CommonCanvas::BackCanvas::Instance();
  // Each step may find nothing: no canvas, no object on it, or one of another kind. The tint is
  // then skipped.
  const auto object = canvas ? canvas->BackGroundObj() : Ref<SceneObject>();
  const auto background = object ? object->GetComponent<GvgSpecialEventBackground>() : Ref<GvgSpecialEventBackground>();
  if (!background) return;
  // 0 or 1 win gives Type1, 2 or 3 give Type2, and 4 or more Type3.
  background->SetBackground(winNum < 2   ? BackgroundType::Type1
                            : winNum < 4 ? BackgroundType::Type2
                                         : BackgroundType::Type3);
}

// --- The rewards

void GvgSpecialEventRewardView::Initialize(const GetTopRes& res, const Config::GuildConfigModel& guildConfig,
                                           int currentSelectedRank) {
  const auto ranks = guildConfig.GuildRankList();
  currentGuildRankText->SetText(RankName(ranks, res.rank));
  SortingButtonText->SetText(
      Format(LocalizationManager::LocalizeScript("{0}ランク"), RankName(ranks, currentSelectedRank)));
  // The old rows go first, so that a call for another rank replaces the list and doesn't add to
  // it.
  DestroyCopies(rows);
  std::vector<std::vector<GetTopRes::RewardList>> groups;
  for (const auto& reward : res.rewardList) {
    if (reward.rank != currentSelectedRank) continue;
    // Looking at the first reward is enough, as a group holds one number of wins and gets its
    // first reward as soon as it is made. Wins of 1, 3, 1 make two groups, in the order they first
    // appear.
    auto group = std::ranges::find_if(groups, [&](const auto& each) { return each[0].winNum == reward.winNum; });
    // Growing the vector makes earlier iterators invalid, so the one emplace returns is used.
    if (group == groups.end()) group = groups.emplace(groups.end());
    group->push_back(reward);
  }
  for (const auto& group : groups)
    rows.emplace_back(AddCopy(gvgSpecialEventPointReward, scrollView->Content().Get()))->SetListView(group, res.winNum);
}

void GvgSpecialEventPointReward::SetListView(const std::vector<GetTopRes::RewardList>& group, int guildWinNum) {
  // The group must not be empty. Its first reward speaks for all, since they share the number of
  // wins.
  winPointTextValue->SetText(std::to_string(group[0].winNum));
  completeImage->SetActive(false);
  objectPartViews->SetData(GvgEvent::RewardsOf(group));
}

}  // namespace Varek::View::GvgSpecialEvent
