/*
 * Runs the lobby of guild battles and opens the scenes and popups its buttons lead to. On start
 * one request fetches the top data. While a battle is on, a text stands in place of the lobby;
 * otherwise the view is filled, the pictures of the explanation load in the background and up to
 * two popups follow each other. The ranking of the last battle goes first, and the login bonus
 * waits for a flag that is lowered when a popup is hidden.
 */
#include "game/asset_bundle/gvg/GvgAssetLoader.h"
#include "game/controller/gvg_out_battle/GvgLoginBonusExtension.h"
#include "game/controller/gvg_out_battle/GvgOutBattleScreen.h"
#include "game/data/gvg_out_battle/GvgOutBattleValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/gvg_out_battle/GvgLoginBonusModels.h"
#include "game/view/gvg_out_battle/GvgRankingInitialData.h"
#include "game/view/gvg_out_battle/GvgTopView.h"

namespace Varek::Controller::GvgOutBattle {

using Data::GvgOutBattle::GvgOutBattleBaseValue;
using Model::GvgOutBattle::GvgOutBattleTopModel;

// The lobby of guild battles: those of the day, and the ways to results, rewards and explanations.
class GvgTopController : public GvgOutBattleScreen, public EventHandler::GvgOutBattle::IGvgTopOutBattleEventHandler {
 public:
  void OnGvgRewardMstListButtonClicked(int guildRank) override {
    OnTransitionSceneStart(std::string(NameOf(SceneType::GvgRewardList)), GvgRewardListInitialData{guildRank});
  }
  void OnGvgResultSelectButtonClicked() override {
    OnTransitionSceneStart(std::string(NameOf(SceneType::GvgResultSelect)), GvgResultSelectInitialData());
  }
  void OnHowToPlayButtonClicked() override {
    OnShowPopup("HowToPlayGvgPopUpParts", HowToPlayGvgInitialData{howToPlaySprites});
  }

  // A banner names the login bonus without any data.
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override {
    // With data the same popup takes the normal way below; without it there is nothing to fill it
    // with, so the extension shows the progress itself.
    if (pagePopupName == GvgLoginBonusPopupJoinedData::popupName && !data)
      return GvgLoginBonusExtension::ShowProgress();
    GvgOutBattleScreen::OnShowPopup(pagePopupName, data, std::move(callback), path);
  }
  void OnHidePopup(Ref<PopupView> popupView, Callback<> onComplete = {}, Routine parallelAsync = {}) override {
    // Whichever popup is hidden, the flag falls here, and with it ends the wait in
    // OfferLoginBonus.
    isDisplayGvgRankingTreatedPopUpParts = false;
    GvgOutBattleScreen::OnHidePopup(std::move(popupView), std::move(onComplete), std::move(parallelAsync));
  }

 private:
  // Both the length of the picture list and the highest page asked for, so the index page - 1
  // stays inside the list.
  static constexpr int howToPlayPages = 7;

  void OnStart() override {
    backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
    StartTask(Start());
  }

  Routine Start() {
    IEventMask::Instance()->Show(MaskType::Transition);
    BgmManager::PlayCommon();
    const auto top = co_await GvgOutBattleTopModelRepository::GetGvgBattleTopModel({}, LeaveAfterError());
    // LeaveAfterError has taken over, so the transition in must not start.
    if (!top) co_return;
    gvgTopView->GetObject().SetActive(!top->isInBattle);
    inBattleText->GetObject().SetActive(top->isInBattle);
    if (!top->isInBattle) {
      ShowTop(*top);
      // Each page loads in its own task, so the lobby appears without waiting for them. Page 1
      // goes to index 0, page 7 to index 6.
      for (int page = 1; page <= howToPlayPages; page++) StartTask(LoadHowToPlay(page));
      // Must come before OfferLoginBonus: it raises the flag that the login bonus waits on.
      ShowRankingOfLastBattle(*top);
      StartTask(OfferLoginBonus(top->gvgLoginBonusData, top->nextGvgLoginBonusRewardMstId));
    }
    // Screens of this kind don't start their transition by themselves, so it is done here, with or
    // without a battle going on.
    co_await NextFrame();
    StartTransitionInAnimation();
  }

  void ShowTop(const GvgOutBattleTopModel& top) {
    gvgTopView->SetData(UserModelRepository::GetOwn(), top);
    gvgTopView->SetUI();
    CheckMasterInfo(BannerDataModelRepository::GetAll());
    gvgTopView->SetBannerView(View::Guild::GuildGvgBannerParts::BannersOfNow());
  }

  Routine LoadHowToPlay(int page) { (*howToPlaySprites)[page - 1] = co_await GvgAssetLoader::LoadHowToPlayData(page); }

  // Without places they are still being counted, or the player wasn't there.
  void ShowRankingOfLastBattle(const GvgOutBattleTopModel& top) {
    // With 41 stored and 42 in the answer the ranking opens and 42 is stored; on the next visit
    // both are 42 and it stays closed. Without places nothing is stored, so a later visit can
    // still show it.
    const int shown = GvgOutBattleBaseValue::GetValue<GvgOutBattleBaseValue>().lastGvgDataId;
    if (top.selfRank.empty() || shown == top.lastGvgDataId) return;
    OnShowPopup("GvgRankingTreatedPopUpParts", GvgRankingTreatedInitialData{top});
    isDisplayGvgRankingTreatedPopUpParts = true;
    StoredValueBase::SetValue(GvgOutBattleBaseValue{.lastGvgDataId = top.lastGvgDataId});
  }

  // Takes its arguments by value, because Start and its answer may be gone while this still waits.
  Routine OfferLoginBonus(std::optional<GvgLoginBonusDataRecord> progress, int64_t nextReward) {
    co_await Until([this] { return !isDisplayGvgRankingTreatedPopUpParts; });
    GvgLoginBonusExtension::ShowNewDay(progress, nextReward);
  }

  WIRED(GvgTopView, gvgTopView);
  WIRED(Text, inBattleText);
  WIRED(Text, titleText);
  WIRED(Button, backButton);
  std::shared_ptr<std::vector<SpritePtr>> howToPlaySprites =
      std::make_shared<std::vector<SpritePtr>>(howToPlayPages);  // an open popup waits for them
  bool isDisplayGvgRankingTreatedPopUpParts = false;
};
SCENE("GvgTop", GvgTopController);

}  // namespace Varek::Controller::GvgOutBattle
