/*
 * Declares the league's top page, which answers the buttons of the page, of its popups and of the
 * guild ranking. Its state comes in two parts: the league and the own guild, set once by Start,
 * and the ranking model, which changes with each mode and page. Handlers use the first part
 * without checking it, so they count on a page that has finished loading.
 */
#pragma once
#include "game/controller/gvg_event/GvgEventScreen.h"
#include "game/view/gvg_event/top/GvgEventTopView.h"

namespace Varek::Controller::GvgEvent {

using Model::GvgEvent::GvgEventRewardType;
using Model::GvgEvent::GvgEventTopModel;

// The league: a guild enters it here, follows its battles, and finds ranking, finals, titles and rewards.
class GvgEventTopController : public GvgEventScreen,
                              public EventHandler::GvgEvent::IGvgEventEventHandler,
                              public EventHandler::GvgEvent::IGvgEventGuildRankingEventHandler {
 public:
  using BaseController::OnTransitionSceneStart;
  using RankingPopup = Ref<View::GvgEvent::GvgEventRankingPopUpParts>;
  using RankingMode = GuildGvgEventRankingModel::ModeType;

  // Start moves the page in itself, when the data, background and pictures are there.
  bool IsAutoTransition() const override { return false; }

  void OnHowToPlayButtonClicked() override;
  void OnRuleButtonClicked() override;
  void OnRankingButtonClicked() override;
  void OnBattleListButtonClicked() override;
  void OnEntryConfirmButtonClicked() override;
  void OnUltimateBattleDetailButtonClicked() override;
  void OnGuildDetailButtonClicked(int guildDataId) override { OnClickGuildInformationButton(guildDataId); }
  void OnClickRewardPopupOkButton() override;
  void OnClickRewardTabSwitchViewButton(
      GvgEventRewardType gvgEventRewardType,
      Ref<View::GvgEvent::GvgEventRewardListPopUpParts> gvgEventRewardListPopUpParts) override;
  void OnGuildPointDetailButtonClicked() override;

  void OnClickGvgEventGuildRankingSwitchViewButton(RankingMode modeType, RankingPopup popup) override;
  void OnEventGvgPagerPrevArrowClicked(RankingPopup popup) override;
  void OnEventGvgPagerNextArrowClicked(RankingPopup popup) override;
  // For whoever opens that popup.
  void InitializeGuildRankingModel(Callback<const GuildGvgEventRankingModel&> callback);

  // Titles and rewards are opened with the league.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;

 private:
  void OnStart() override;
  // Returns early when a request fails, and then the page never moves in.
  Routine Start();
  Routine LoadHowToPlaySprites();
  Routine LeaveWithoutEvent();
  Routine ShowBackground();
  void AnnounceRewards();
  void Enter(bool isEntry);
  // Creates the model if there is none; the reference holds only until InitializeGuildRankingModel
  // resets it.
  GuildGvgEventRankingModel& RankingModel();
  // Calls show after the answer has been put into the model, and not at all when the request
  // fails.
  void FetchRanking(Callback<const GuildGvgEventRankingModel&> show);

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(View::GvgEvent::GvgEventTopView, gvgEventTopView);

  Ptr<GvgEventTopModel> gvgEventTopModel;  // none until the page is loaded
  // Set shortly before gvgEventTopModel, from the repository.
  Ptr<GuildModel> ownGuildModel;
  bool hasGuildReleased = false;
  // By the order of howToPlayPages; null where the scene's own picture is to stay.
  std::vector<SpritePtr> howToPlaySprites;
  // Empty until the ranking is first asked for.
  std::optional<GuildGvgEventRankingModel> guildGvgEventRankingModel;
};

}  // namespace Varek::Controller::GvgEvent
