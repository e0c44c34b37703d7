/*
 * Shows a deck's slots as grids of tiles, one grid for each kind of slot. Initialize stores the
 * deck and the slot limits and marks the grids as outdated; UpdateVisibleArea then decides which
 * grids are visible and rebuilds an outdated one when it is first shown. SwitchView goes through
 * the same path when the edited kind changes. The limit-break selection lives beside the deck in
 * limitBreaks, and the tiles are redrawn from it.
 */
#include "game/view/deck/detail/DeckSetCardParts.h"

#include "game/model/user/UserModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Deck {

// Counts the slots that are not null. Support jobs have their own list; for another kind the map
// must have an entry, since Of uses at, which throws without one.
int DeckEquipment::FilledCount(DeckSlotType type) const {
  const auto count = [](const auto& slots) {
    return static_cast<int>(std::ranges::count_if(slots, [](const auto& slot) { return static_cast<bool>(slot); }));
  };
  return type == DeckSlotType::MainSupport ? count(supportJobs) : count(Of(type));
}

void DeckSetCardParts::Initialize(DeckEquipment deck, const Model::User::UserModel& user, const Ids& mainLimitBreakIds,
                                  const Ids& subLimitBreakIds) {
  equipment = std::move(deck);
  limitBreaks = {{DeckSlotType::MainWeapon, mainLimitBreakIds}, {DeckSlotType::SubWeapon, subLimitBreakIds}};
  for (const DeckSlotKind& kind : DeckSlotKind::All()) {
    limits[kind.type] = kind.Capacity(user);
    GridOf(kind.type).isUpToDate = false;
  }
  UpdateVisibleArea();
}

void DeckSetCardParts::SwitchView(CardNumberViewType numberType, DeckSlotType shownType) {
  cardNumberViewType = numberType;
  // The exchange gives the former kind, so the scroll position returns to the start just when the
  // kind changes, not when only the number type does.
  if (std::exchange(editType, shownType) != shownType) {
    StopMovement();
    Content()->GetTransform().SetAnchoredPosition({});
  }
  UpdateVisibleArea();
}

void DeckSetCardParts::UpdateVisibleArea() {
  for (const auto& [kind, limit] : limits) {
    DeckSlotGrid& grid = GridOf(kind);
    const bool isShown = type == Type::DeckDetail ? kind == editType : limit > 0;
    grid.GetObject().SetActive(isShown);
    // The exchange runs only for a visible grid, so a hidden one keeps its outdated mark until it
    // is shown.
    if (isShown && !std::exchange(grid.isUpToDate, true)) {
      if (kind == DeckSlotType::MainSupport)
        SetCharacterViews();
      else
        SetCardViews(kind);
    }
    if (kind != editType) continue;
    for (const auto& tile : grid.tiles)
      if (tile->CardModel()) tile->SwitchCardStatus(cardNumberViewType);
  }
}

void DeckSetCardParts::SetCardViews(DeckSlotType kind) {
  DeckSlotGrid& grid = GridOf(kind);
  const CardModels& cards = equipment.Of(kind);
  // A deck may hold more cards than the limit. With a limit of 3, 5 cards and a tileCount of 8, 5
  // slots are open, 8 tiles exist and the last 3 are disabled.
  const int open = std::max(limits[kind], static_cast<int>(cards.size()));
  while (std::ssize(grid.tiles) < std::max(open, grid.tileCount.Get()))
    grid.tiles.push_back(AddCopy(cardPartsTemplate, &grid.GetObject()));
  for (int index = 0; const auto& tile : grid.tiles) {
    const Ptr<CardModel> card = index < std::ssize(cards) ? cards[index] : nullptr;
    const bool isDisabled = index++ >= open;
    if (type == Type::DeckDetail)
      tile->InitializeDeckDetail(card, limitBreaks[kind].Ids(), isDisabled);
    else
      tile->InitializeDeckSetConfirm(card, isDisabled);
  }
}

void DeckSetCardParts::SetCharacterViews() {
  DestroyCopies(mainSupportJobViewList);
  CharacterModels jobs = equipment.supportJobs;
  // Pads with empty jobs or cuts off the surplus. The clamp matters because a negative limit would
  // turn into a huge size_t.
  jobs.resize(static_cast<size_t>(std::max(limits[DeckSlotType::MainSupport], 0)));
  for (const auto& job : jobs) {
    mainSupportJobViewList.push_back(AddCopy(supportJobPartsTemplate, &GridOf(DeckSlotType::MainSupport).GetObject()));
    mainSupportJobViewList.back()->Initialize(job, {.isDeckSetConfirm = !job && type == Type::DeckSetConfirm});
  }
}

bool DeckSetCardParts::HasUsableLimitBreakSkill(const Ptr<CardModel>& card) {
  return card && card->HasLimitBreakSkill() && card->LimitBreakSkillLevel() > 0;
}

void DeckSetCardParts::SetLimitBreakSelectionMode(bool isSet, bool isSubmit, const Ids& mainIds, const Ids& subIds,
                                                  DeckSlotType kind) {
  limitBreaks = {{DeckSlotType::MainWeapon, mainIds}, {DeckSlotType::SubWeapon, subIds}};
  // The map was just replaced and has the two weapon kinds only. Leaving here also keeps the
  // lookup below from inserting an entry for another kind.
  if (!limitBreaks.contains(kind)) return;
  const Ids& chosen = limitBreaks[kind].Ids();
  for (const auto& tile : GridOf(kind).tiles) {
    if (!tile->CardModel()) continue;
    tile->SetCardGrayout(isSet && !HasUsableLimitBreakSkill(tile->CardModel()));
    tile->HideSelectedNumber();
    if (isSet) {
      tile->SetCardLimitBreakSkillIconParticleAfterOpenPopup();
    } else if (isSubmit) {
      tile->SetCardLimitBreakSkillIconParticleAfterSubmit(chosen);
    } else {
      tile->InitializeCardLimitBreakSkillIconParticle(chosen);
    }
  }
  if (isSet) UpdateCountValueView(kind);
}

int DeckSetCardParts::ChangeSelectedDataIdList(int cardDataId, int maxCount, DeckSlotType kind) {
  if (limitBreaks[kind].Toggle(cardDataId, maxCount)) UpdateCountValueView(kind);
  return limitBreaks[kind].Count();
}

void DeckSetCardParts::UpdateCountValueView(DeckSlotType kind) {
  for (const auto& tile : GridOf(kind).tiles) {
    // The numbers of all tiles are set anew, since taking one card out can shift those of others.
    const int number = limitBreaks[kind].NumberOf(tile->CardDataId());
    if (number > 0)
      tile->ShowSelectedNumber(number);
    else
      tile->HideSelectedNumber();
  }
}

}  // namespace Varek::View::Deck
