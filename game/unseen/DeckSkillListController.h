// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/controller/common/BaseController.h"
#include "game/model/deck/DeckDetailModel.h"
#include "game/unseen/SkillParts.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Deck {

// Declares the skill list screen and the data it is opened with. The deck id leads to the slots,
// which the controller keeps, and a chosen category turns them into rows.
struct DeckSkillListInitialData {
  int index{}, deckId{};
};

// The screen "DeckSkillList": for each card of a deck, its skill of one kind.
class DeckSkillListController : public BaseController, public View::Deck::ISkillCategorySelectEventHandler {
 public:
  using InitialData = DeckSkillListInitialData;
  using SkillCategory = Model::Skill::SkillCategory;

  void Initialize(const BaseInitialData& data) override;
  void OnSelect(SkillCategory skillCategory) override;
  // Adds to the rows that are there; OnSelect clears them first.
  void UpdateSkillPartsList(const std::vector<DeckDetailModel>& slots, SkillCategory skillCategory);

 private:
  // Takes its data by value, because the coroutine may still run when the caller's reference is no
  // longer valid.
  Routine InitialSequence(InitialData initialData);

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED_LIST(View::Deck::SkillCategorySelectButton, categoryButtons, 3);
  WIRED(ScrollView, skillList);
  WIRED_TEMPLATE(View::Deck::SkillParts, skillPartsPrefab);
  // Kept so that a change of category needs no new request for the slots.
  std::vector<DeckDetailModel> deckDetailModelList;
  // The rows now on show, held so that the next selection can destroy them.
  std::vector<Ref<View::Deck::SkillParts>> skillPartsList;
};

}  // namespace Varek::Controller::Deck

namespace Varek {
using Controller::Deck::DeckSkillListInitialData;
}
