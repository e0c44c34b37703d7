#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/deck/DeckDetailModel.h"
#include "game/view/card/CardView.h"
#include "game/view/deck/job/SupportJobParts.h"
#include "game/view/deck/selection/NumberedSelection.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::Deck {

// What the slots of a deck hold, with none for an empty one.
struct DeckEquipment {
  std::map<DeckSlotType, CardModels> cards;
  CharacterModels supportJobs;

  const CardModels& Of(DeckSlotType type) const { return cards.at(type); }
  int FilledCount(DeckSlotType type) const;
};

// The tiles of one kind of slots. They are made when it is first shown.
class DeckSlotGrid : public Component {
 public:
  std::vector<Ref<CardView>> tiles;
  bool isUpToDate = false;

  AUTHORED(int, tileCount, 0);  // of these, those beyond the player's slots are locked
};

class DeckSlotGrids : public Component {
 public:
  WIRED_LIST(DeckSlotGrid, grids, 7);  // in the order of the kinds
};

// The slots of a deck: all of them to look at, or those of the kind that is being edited.
class DeckSetCardParts : public ScrollView {
 public:
  enum class Type { DeckSetConfirm, DeckDetail };
  using Ids = std::vector<int>;

  void Initialize(DeckEquipment deck, const Model::User::UserModel& user, const Ids& mainLimitBreakIds = {},
                  const Ids& subLimitBreakIds = {});
  void SwitchView(CardNumberViewType numberType, DeckSlotType shownType);

  // --- Choosing the weapons whose limit-break skills are switched on

  static bool HasUsableLimitBreakSkill(const Ptr<CardModel>& card);
  void SetLimitBreakSelectionMode(bool isSet, bool isSubmit, const Ids& mainIds, const Ids& subIds, DeckSlotType kind);
  // Gives how many are chosen afterwards.
  int ChangeSelectedDataIdList(int cardDataId, int maxCount, DeckSlotType kind);
  const Ids& CurrentSelectedLimitBreakCardIds(DeckSlotType kind) { return limitBreaks[kind].Ids(); }

 private:
  DeckSlotGrid& GridOf(DeckSlotType kind) const { return *slots->grids.at(static_cast<size_t>(kind) - 1); }
  void UpdateVisibleArea();
  void SetCardViews(DeckSlotType kind);
  void SetCharacterViews();
  void UpdateCountValueView(DeckSlotType kind);

  WIRED_AS(DeckSlotGrids, slots, "content");
  WIRED_TEMPLATE(CardView, cardPartsTemplate);
  WIRED_TEMPLATE(SupportJobParts, supportJobPartsTemplate);
  AUTHORED(Type, type, Type::DeckDetail);

  DeckEquipment equipment;
  std::map<DeckSlotType, int> limits;
  std::map<DeckSlotType, NumberedSelection> limitBreaks;
  std::vector<Ref<SupportJobParts>> mainSupportJobViewList;
  CardNumberViewType cardNumberViewType{};
  DeckSlotType editType{};
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckEquipment;
using View::Deck::DeckSetCardParts;
}  // namespace Varek
