/*
 * Declares the controller of the bonus list, which is both a scene of its own and the receiver of
 * its view's events. Initialize has to come before OnStart, since the routine started there reads
 * initialData. Paging goes straight to the main view, and a long press does the same as a click.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gacha/GachaBonusDetailViews.h"

namespace Varek::Controller::Gacha {

// The list of what a series gives beside its cards, over the gacha.
class GachaBonusDetailController : public BaseController,
                                   public IPagerEventHandler,
                                   public IGachaBonusDetailClickEventHandler,
                                   public IGachaBonusDetailPressEventHandler {
 public:
  using InitialData = GachaBonusDetailInitialData;

  // Open starts the transition in by itself, once the answer has arrived and the list is filled.
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::NoChange; }
  void Initialize(const BaseInitialData& data) override;
  void OnTransitionSceneBackStart() override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;

  // The controller keeps no page number; which page is shown is the view's matter.
  void OnPagerPrevArrowClicked() override { mainView->ShowPreviousPage(); }
  void OnPagerNextArrowClicked() override { mainView->ShowNextPage(); }
  void OnClickItem(int itemMstId) override;
  // Every press handler forwards to its click handler, so a change to one of those holds for both
  // gestures.
  void OnPressItem(int itemMstId) override { OnClickItem(itemMstId); }
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override {
    OnClickCard(cardMstId, cardDataId, view);
  }
  void OnClickCharacter(CharacterModelPtr characterModel) override;
  void OnPressCharacter(CharacterModelPtr characterModel) override { OnClickCharacter(characterModel); }
  void OnClickMultipleItem(const Model::Gacha::GachaBonus& bonus,
                           const Model::Gacha::GachaBonusDetails& details) override;
  void OnPressMultipleItem(const Model::Gacha::GachaBonus& bonus,
                           const Model::Gacha::GachaBonusDetails& details) override {
    OnClickMultipleItem(bonus, details);
  }

  // A developer's check: a series has a repeating bonus exactly when the server says so, and it is one row.
  static void CheckMaster(const Model::Gacha::GachaBonuses& bonuses, const GetGachaBonusDataListRes& gained,
                          int gachaSeriesMstId, const std::string& bonusOrderText);

 private:
  void OnStart() override { StartTask(Open()); }
  Routine Open();

  WIRED(GachaBonusDetailMainView, mainView);
  WIRED(TransitionSceneBackButton, backButton);
  // Read long after the opening: by the taps for masters and characters, and by the way back for
  // returnCallback. OnClickItem uses gachaMstContainer unchecked, so whoever opens the screen must
  // set it.
  InitialData initialData;
  // True only while OnTransitionSceneBackStart is running.
  bool isGoingBack = false;
};

}  // namespace Varek::Controller::Gacha
