/*
 * Ranks the guilds under tabs with a pager. Tabs and arrows lead to Load, which starts a request
 * unless one is running; a tap that comes meanwhile is dropped, not queued. The type and the page
 * numbers change only once an answer has come, so after a failed or dropped request the arrows
 * still count from the page on show.
 */
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gve_out_battle/ranking/GveRankingViews.h"

namespace Varek::Controller::GveOutBattle {

using Net::Http::GveOutBattle::GveBattleHistory;
using Net::Http::GveOutBattle::GveRankingTypeEnum;
using Net::Http::GveOutBattle::RankingList;

// The guilds by their score in the raids: all of them, page by page, or those around the player's own.
class GveRankingController : public GveScreen<>, public EventHandler::GveOutBattle::IGveRankingEventHandler {
 public:
  // Another tab starts at its first page; pages count from 1 here.
  void OnClickGveRankingTypeTab(GveRankingTypeEnum typeNum) override { Load(typeNum, 1); }
  void OnPagerPrevArrowClicked() override {
    if (pageNo > 1) Load(gveRankingType, pageNo - 1);
  }
  void OnPagerNextArrowClicked() override {
    // maxPageNo is 0 until the first answer, so the arrow does nothing before that.
    if (pageNo < maxPageNo) Load(gveRankingType, pageNo + 1);
  }
  void OnGveRankingDetailButton(const GveBattleHistory& battleResult) override {
    OnShowPopup("GveRankingDetailPopup", View::GveOutBattle::GveBattleHistoryInitData{battleResult});
  }

 private:
  void OnCreate() override {
    GveScreen::OnCreate();
    // The row reports a bare index, which is cast as it is, so the tabs must stand in the order of
    // the enum's values.
    gveRankingTabs->onTap.Add([this](int type) { OnClickGveRankingTypeTab(static_cast<GveRankingTypeEnum>(type)); });
  }
  void OnStart() override { StartTask(StartUp()); }

  Routine StartUp() {
    const auto own = GuildModelRepository::GetOwn();
    // 0 means that the player has no guild. It must be set before the first Load, as the lists and
    // the check for guildless players read it.
    gveRankingScrollView->ownGuildDataId = own->IsAffiliation() ? own->GuildDataModel().GuildDataId() : 0;
    IEventMask::Instance()->Show(MaskType::Transition);
    Load(GveRankingTypeEnum::Top, 1);
    // Load gives nothing to wait for, hence the flag. If the first request fails it stays false,
    // and the screen doesn't move in.
    co_await Until([this] { return isSetData; });
    StartTransitionInAnimation();
  }

  void Load(GveRankingTypeEnum type, int page) {
    if (!loading.IsRunning()) loading = StartTask(SetGveRankingTypeView(type, page));
  }

  Routine SetGveRankingTypeView(GveRankingTypeEnum type, int page) {
    const auto answer =
        co_await GveOutBattleApi::GetRankingTop({page, static_cast<int>(type)}, {}, LeadAfterError(SceneType::GveTop));
    if (!answer) co_return;
    gveRankingType = type;
    pageNo = answer->pageNo;
    maxPageNo = answer->maxPageNo;
    const bool isSelf = type == GveRankingTypeEnum::Self;
    // A player without a guild has no surroundings to show: the list is emptied whatever the
    // answer holds, and the notice appears instead.
    const bool isGuildless = isSelf && gveRankingScrollView->ownGuildDataId == 0;
    gveRankingTabs->ShowOnly(static_cast<int>(type));
    if (isSelf)
      gveRankingScrollView->ReloadSelfListData(isGuildless ? std::vector<RankingList>() : answer->rankingList);
    else
      gveRankingScrollView->ReloadTopListData(answer->rankingList);
    notEntryBackGroud->GetObject().SetActive(isGuildless);
    // The two notices exclude each other: this one needs a tab other than Self, the one above
    // needs Self.
    nobodyText->GetObject().SetActive(!isSelf && answer->rankingList.empty());
    // The page is at least 1 for the pager, even if the answer gives 0.
    rankingPagerView->ViewPager(std::max(pageNo, 1), maxPageNo);
    isSetData = true;
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(ChoiceRow, gveRankingTabs);  // by GveRankingTypeEnum
  WIRED(GveRankingScrollView, gveRankingScrollView);
  WIRED(Text, nobodyText);         // has a score yet
  WIRED(Text, notEntryBackGroud);  // the player is in no guild
  WIRED(RankingPagerView, rankingPagerView);
  GveRankingTypeEnum gveRankingType{};
  int pageNo = 1, maxPageNo{};
  bool isSetData{};  // the first page has come
  TaskHandle loading;
};
SCENE("GveRanking", GveRankingController);

}  // namespace Varek::Controller::GveOutBattle
