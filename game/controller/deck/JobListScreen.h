#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/controller/character/CharacterListControllerExtension.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/character/JobRefineViewExtention.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::Deck {

// How many jobs there are, whatever the filter lets through.
class DeckJobSelectHeaderParts : public Component {
 public:
  void Initialize(int characterModelCount) { SetGetJobValueNumText(characterModelCount); }
  void SetGetJobValueNumText(int count);

 private:
  WIRED(Text, getJobValueText);
};

template <class Tiles>
class JobScrollView : public ScrollView {
 public:
  WIRED_AS(Tiles, jobPartsList, "content");
};

// The base of the screens on which a job is picked from a grid that can be filtered and sorted. A screen says which
// jobs there are, what stands on top, and which tiles show them. Holding a tile opens the job's details.
class JobListScreen : public BaseController,
                      public ICharacterRefineEventHandler,
                      public ICharacterSortEventHandler,
                      public IMiniTutorialConversationPopupEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnPressCharacter(CharacterModelPtr job) override;
  void OnCharacterRefineOkButtonClicked() override;
  void OnCharacterSortOkButtonClicked() override { OnCharacterRefineOkButtonClicked(); }
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

  void OnTransitionSceneBackStart() override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  Routine TransitionSequence(Transition transition) override;

 protected:
  void OnStart() override { StartTask(Open()); }

  virtual CharacterListExtensionMstId ListSettingsId() const = 0;
  // None after a failure, which the player has been told. The screen then moves in without tiles.
  virtual RoutineOf<std::optional<CharacterModels>> LoadJobs() = 0;
  virtual CharacterModels Refine(const CharacterModels& jobs);
  virtual void Pin(CharacterModels& shown) const {}
  virtual void ShowTiles(const CharacterModels& shown) = 0;
  // Any other screen that the player has come from is entered anew.
  virtual bool IsWayBack(SceneType scene) const { return true; }
  virtual void OnMovedIn() {}  // with its jobs

  // Shows these from now on.
  void Refill(CharacterModels jobs) {
    characterModelList = std::move(jobs);
    Refill();
  }

  // Moves the first job of each of these masters to the next place on top.
  static void MoveToTop(CharacterModels& jobs, const std::vector<int>& characterMstIds);
  static Ptr<CharacterModel> FindJob(const CharacterModels& jobs, int (CharacterModel::*key)() const, int id);
  // The next screen takes the place of this one in the history, unless the move is refused.
  void MoveInPlace(const std::string& sceneName, const BaseInitialData& data);
  // For loads without which nothing can be edited: the player is told, and goes to the title.
  ApiErrors ToTitleOnError();

  WIRED(Text, titleText);
  WIRED(JobRefineViewExtention, jobRefineViewExtention);
  WIRED_SELF(CharacterListControllerExtension, characterListControllerExtension);
  WIRED_SELF(DeckEditingControllerExtension, deckEditingControllerExtension);
  Ptr<EquipmentEditWork> work;  // none where no deck is edited

 private:
  Routine Open();
  void Refill();

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(DeckJobSelectHeaderParts, deckJobSelectHeaderParts);
  WIRED(Text, noDataObject);
  std::optional<CharacterModels> characterModelList;
  CharacterModels refinedCharacterModelList;  // as last shown
  std::string successor;                      // in the history
};

}  // namespace Varek::Controller::Deck
