#pragma once
#include "engine/core/scene/Component.h"
#include "game/controller/deck/EquipmentEditWork.h"

namespace Varek::Controller::Common {
class BaseController;
}

namespace Varek::Controller::Deck {

// What all screens that edit a deck share: it fills the work, works out its totals, and checks and saves it when the
// player leaves them. It stands on the screen's own object, and every move of the screen passes through it:
//
//   WIRED_SELF(DeckEditingControllerExtension, deckEditing);
//   void PreTransitionSequence(const std::string& sceneName, Routine sequence) override {
//     deckEditing->PreTransitionSequence(work, sceneName, std::move(sequence));
//   }
class DeckEditingControllerExtension : public Component {
 public:
  using Cards = EquipmentEditWork::Cards;
  using Jobs = EquipmentEditWork::Jobs;

  // --- Filling the work, whose caches must have been set

  static void InitializeEquipmentCapacity(EquipmentEditWork& work);
  static void ClearEquipmentIds(EquipmentEditWork& work);
  // After the caches have been loaded anew: the slots get their present number, and lose the cards that have gone.
  static void FitSlotsToCaches(EquipmentEditWork& work);
  // Loads the slots of the stored deck. False when that failed: the player has been told, and the work is left without
  // slots, so that it is never saved.
  RoutineOf<bool> GenerateDeckCardWithWork(Ptr<EquipmentEditWork> work, Callback<> afterError = {});

  // --- Totals

  // Of the work's models; a list that is given takes the place of the work's. Empty entries are passed over.
  Ptr<DeckModel> CreateDeckModel(const EquipmentEditWork& work, const std::optional<Cards>& overrideMainCardList = {},
                                 const std::optional<Cards>& overrideSubCardList = {},
                                 const std::optional<Jobs>& overrideSupportCharacterList = {}) const;
  // From now on the totals of this screen count the awakened jobs.
  void SetActiveAwakenedSkillItr();
  static int MainWeaponCost(const EquipmentEditWork& work);

  // --- Leaving

  // Hands the move to BaseController, at once between editing screens and without a work, else after the checks and the
  // save. When the player stays, the move is refused.
  void PreTransitionSequence(const Ptr<EquipmentEditWork>& work, const std::string& sceneName,
                             Routine transitionSequence);
  // The same for the two screens that choose cards. They leave the history on the way to each other, the shop or a
  // guild, but only once the move goes ahead.
  void PreTransitionSequenceOfCardSelection(const Ptr<EquipmentEditWork>& work, const std::string& sceneName,
                                            Routine transitionSequence);
  // For a screen that could not show its deck: a bad name can't be mended there, so it gives way to the one before.
  void LetBadNameGiveWay() { badNameGivesWay = true; }
  static bool IsEditScene(std::string_view sceneName);
  static bool IsCostOver(const EquipmentEditWork& work);
  // The job carries the first main weapon, and can't do without.
  static bool IsAvatarWeaponEquipped(const EquipmentEditWork& work);
  static std::string CostOverNotice();
  static std::string MessageMultiSelectCancel();
  static std::string DefaultDeckName();

 private:
  Ref<Common::BaseController> Screen() const;
  Routine LeaveAfterChecks(Ptr<EquipmentEditWork> work, std::string sceneName, Routine transitionSequence);
  // Each tells whether the player goes on.
  RoutineOf<bool> MayLeave(EquipmentEditWork& work);
  RoutineOf<bool> ValidateDeckName(const EquipmentEditWork& work);
  RoutineOf<bool> RequestSaveApi(EquipmentEditWork& work);
  RoutineOf<bool> AgreesToDiscard(EquipmentEditWork& work, std::string question);
  RoutineOf<bool> Ask(std::string popupName, std::string description);

  std::vector<Data::Mst::JobAwakeningAbilityMstRecord> activeAwakenedAbilityMstList;
  TaskHandle checks;
  bool badNameGivesWay = false;
};

}  // namespace Varek::Controller::Deck

namespace Varek {
using Controller::Deck::DeckEditingControllerExtension;
}
