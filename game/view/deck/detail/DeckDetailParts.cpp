/*
 * Runs the tabs, counters, cost and set effect around a deck's slots, and the change between its
 * main and sub side. Initialize fills in the values, and ShowTab turns the view to the side and
 * tab of a slot type. The buttons that change sides do not turn the view themselves: they send the
 * new slot type to the current screen. Slot types and tabs are converted by arithmetic, which ties
 * this code to the numbering of both enums.
 */
#include "game/view/deck/detail/DeckDetailParts.h"

#include "game/config/ViewDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::Deck {

using Card::ShowPart;

namespace {

constexpr TextKey noSetEffectText{20443};

DeckCardType TabKindOf(DeckSlotType type) {
  // Support is taken out first, as it does not fit the pattern of three. The formula expects the
  // other types to count from 1 in the order weapon, protector, art: 1 and 4 give Weapon, 2 and 5
  // give Protector.
  if (type == DeckSlotType::MainSupport) return DeckCardType::Support;
  return static_cast<DeckCardType>((static_cast<int>(type) - 1) % 3);
}

// The support jobs have no counterpart on the other side.
void TurnTo(DeckSlotType weapons, DeckCardType tab) {
  // Support therefore leads to the weapons of the other side. Art has the value 2 and lands two
  // types after weapons, so protector and art must directly follow weapon on both sides.
  const int step = tab == DeckCardType::Support ? 0 : static_cast<int>(tab);
  CurrentScreen::Send<IDeckDetailEventHandler>(
      [&](auto& screen) { screen.OnChangeTypeTab(static_cast<DeckSlotType>(static_cast<int>(weapons) + step)); });
}

}  // namespace

void DeckCardTabMenuParts::OnSetDeckCardTabButton(DeckCardType tab) {
  // As an unsigned number a negative value becomes huge, so one comparison covers both ends. The
  // limit is the number of tabs, so Support, which is 3, falls back to Weapon in a menu of three.
  chosen = static_cast<size_t>(tab) < tabs.size() ? tab : DeckCardType::Weapon;
  for (int index = 0; const auto& each : tabs) {
    const bool isChosen = index++ == static_cast<int>(chosen);
    ShowPart(each->onImage, isChosen);
    ShowPart(each->offButton, !isChosen);
  }
}

void DeckCardTabMenuParts::SetSupportJobReleased(bool isSupportJobReleased) {
  // Needs a menu with a fourth tab, since Support has the index 3.
  ShowPart(tabs.at(static_cast<size_t>(DeckCardType::Support)), isSupportJobReleased);
}

void DeckDetailParts::OnCreate() {
  mainRecommendAnimator->GetObject().SetParent(&mainRecommendButton->GetObject());  // only there while the button is
  subDeckChangeButton->onClick.Add({this, &DeckDetailParts::ChangeTabMainToSub});
  mainDeckChangeButton->onClick.Add({this, &DeckDetailParts::ChangeTabSubToMain});
}

DeckCardTab& DeckDetailParts::TabOf(DeckSlotType type) const {
  // The slot kind picks the menu and TabKindOf the place in it. Initialize asks for the tab of
  // each kind in DeckSlotKind::All, so a new kind needs a tab as well.
  const auto& menu = DeckSlotKind::Of(type).isSubDeck ? subDeckCardTabMenuParts : mainDeckCardTabMenuParts;
  return *menu->tabs.at(static_cast<size_t>(TabKindOf(type)));
}

void DeckDetailParts::Initialize(const DeckEquipment& deck, const Model::Skill::SkillMstModel& setEffectSkill,
                                 const Model::User::UserModel& user) {
  for (const DeckSlotKind& kind : DeckSlotKind::All())
    TabOf(kind.type).countParts->Initialize(deck.FilledCount(kind.type), kind.Capacity(user));
  int cost = 0;
  // An empty slot is null and costs nothing: weapons of 12 and 8 with a gap between them make 20.
  for (const auto& weapon : deck.Of(DeckSlotType::MainWeapon)) cost += weapon ? weapon->DeckCost() : 0;
  mainWeaponCostParts->Initialize(cost, user.deckCost);
  // The skill is read below, so its absence is handled first; the reset also clears the words of
  // an earlier set.
  if (!setEffectSkill) return ResetSetEffectSkill();
  setEffectParts->setEffectSeriesTitleText->SetText(
      ViewDefine::ColorText(setEffectSkill->name, ViewDefine::labelRedColor));
  setEffectParts->setEffectSeriesDetaiText->SetText(setEffectSkill->description);
}

void DeckDetailParts::ResetSetEffectSkill() {
  setEffectParts->setEffectSeriesTitleText->SetText("-");
  setEffectParts->setEffectSeriesDetaiText->SetText(noSetEffectText());
}

void DeckDetailParts::ShowTab(DeckSlotType editType) {
  const bool isSubDeck = DeckSlotKind::Of(editType).isSubDeck;
  (isSubDeck ? subDeckCardTabMenuParts : mainDeckCardTabMenuParts)->OnSetDeckCardTabButton(TabKindOf(editType));
  // Both parts belong to one main tab each, so neither is seen on the sub side.
  ShowPart(mainWeaponCostParts, editType == DeckSlotType::MainWeapon);
  ShowPart(setEffectParts, editType == DeckSlotType::MainProtector);
  subDeckChangeButton->SetInteractable(editType != DeckSlotType::MainSupport);
  OnSetDeckChangeButton(!isSubDeck);
}

void DeckDetailParts::OnSetDeckChangeButton(bool isMainDeckChange) {
  // Read before the parts change, because the event below is meant for the step from main to sub
  // alone. Going from one sub tab to another finds the main menu already hidden and sends nothing.
  const bool wasMainDeck = Card::IsPartShown(mainDeckCardTabMenuParts);
  for (const Ref<Component>& part :
       std::initializer_list<Ref<Component>>{mainDeckCardTabMenuParts, mainRecommendButton, subDeckChangeButton})
    ShowPart(part, isMainDeckChange);
  for (const Ref<Component>& part : std::initializer_list<Ref<Component>>{subDeckCardTabMenuParts, subRecommendButton,
                                                                          mainDeckChangeButton, subDeckNoteText})
    ShowPart(part, !isMainDeckChange);
  if (wasMainDeck && !isMainDeckChange)
    CurrentScreen::Send<IDeckSubEquipmentEventHandler>([](auto& screen) { screen.WhenSubEquipmentButtonClicked(); });
}

// The tab is taken from the side being left, so protectors lead to protectors.
void DeckDetailParts::ChangeTabMainToSub() { TurnTo(DeckSlotType::SubWeapon, mainDeckCardTabMenuParts->Chosen()); }
void DeckDetailParts::ChangeTabSubToMain() { TurnTo(DeckSlotType::MainWeapon, subDeckCardTabMenuParts->Chosen()); }

}  // namespace Varek::View::Deck
