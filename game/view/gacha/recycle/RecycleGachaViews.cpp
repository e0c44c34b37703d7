/*
 * Fills the views around the weapon that a recycling draw takes. The draw's confirmation shows the
 * price, the gacha's name and the material card. The selection popup shows one card's values and
 * ends in one of two ways, kept apart by isAccepted: its button hands the popup to the screen, or
 * its destruction tells the screen to clear the choice. The panel looks the chosen card up in the
 * repository and names it with its weapon kind.
 */
#include "game/view/gacha/recycle/RecycleGachaViews.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/model/card/CardModelRepository.h"

namespace Varek::View::Gacha {

PREFAB("Prefab/Varek/Gacha/GachaPopup/RecycleGachaConfirmOKPopup", RecycleGachaConfirmPopupView);
PREFAB("Popup/RecycleGachaMaterialSelection/RecycleGachaSelectCardConfirmPopup",
       RecycleGachaSelectCardConfirmPopupView);

static constexpr TextKey levelText{50578};

void RecycleGachaConfirmPopupView::SetConfirmText(bool isSetItemIncluded) {
  confirmText->SetText(GachaDefine::RecycleGachaConfirmText(ToStringExtand::ToStringWithComma(InitData().price), "\n",
                                                            InitData().gachaMstModel.OrBlank().gachaName));
  const auto card = InitData().gachaSeriesModel->RecycleGachaCardModel();
  // If the series has no material card, a blank master with no limit breaks is shown, so the view
  // does not keep an earlier card.
  materialCard->SetUI(card ? card->Master() : CardMstModel(), card ? card->LimitBreakCount() : 0, false);
}

void RecycleGachaConfirmPopupView::OnCreate() {
  GachaConfirmCommonPopupView::OnCreate();
  // Hung under the confirm text, so that the card belongs to that text's place in the popup. The
  // base class sets itself up first.
  materialCard->GetObject().SetParent(&confirmText->GetObject(), false);
}

float RecycleGachaConfirmPopupView::MedalInfoYPos(bool isSetItemIncluded, bool) const {
  // With a set item the medal info sits 155 lower, at -455 instead of -300.
  constexpr float medalInfoPartsSetItemYPos = -455, medalInfoPartsNormalYPos = -300;
  return isSetItemIncluded ? medalInfoPartsSetItemYPos : medalInfoPartsNormalYPos;
}

void GachaRecycleMaterialSelectionCardSelectButton::Execute(IRecycleGachaMaterialSelectionEventHandler& controller) {
  // The button keeps no link to its popup but finds it among its parents, so it has to sit inside
  // one. The popup decides whether the tap still counts.
  GetComponentInParent<RecycleGachaSelectCardConfirmPopupView>()->Accept(controller);
}

bool RecycleGachaSelectCardConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type or without a card is refused before anything is written; SetUI can then
  // take the card by reference.
  if (!initial || !initial->cardModel) return false;
  SetUI(*initial->cardModel);
  cardView->InitializeEvolutionPopupView(initial->cardModel, false);
  return true;
}

void RecycleGachaSelectCardConfirmPopupView::SetUI(const CardModel& card) {
  const auto level = [](int value) { return levelText(value); };
  cardNameValueText->SetText(card.Name());
  cardCostValueText->SetText(GachaDefine::CardCostTextStr(card.DeckCost()));
  levelValueText->SetText(level(card.Level()));
  attackPowerValueText->SetText(std::to_string(card.Attack()));
  defencePowerValueText->SetText(std::to_string(card.Defence()));
  magicAttackPowerValueText->SetText(std::to_string(card.MagicAttack()));
  magicDefencePowerValueText->SetText(std::to_string(card.MagicDefence()));
  // Show only writes texts and hides nothing, so the entry of a skill that the card lacks stays as
  // it was.
  if (card.HasQuestSkill()) questSkill->Show(card.QuestSkillName(), level(card.QuestSkillLevel()));
  if (card.HasFrontSkill()) gvgSkill->Show(card.FrontSkillName(), level(card.FrontSkillLevel()));
  if (card.HasAutoSkill()) gvgSupportSkill->Show(card.AutoSkillName(), level(card.AutoSkillLevel()));
}

void RecycleGachaSelectCardConfirmPopupView::Accept(IRecycleGachaMaterialSelectionEventHandler& screen) {
  // The first call finds false and leaves true behind, so a second tap does nothing. The flag is
  // set before the screen is told, so that OnDestroy sees the yes even if the screen closes the
  // popup during that call.
  if (std::exchange(isAccepted, true)) return;
  screen.OnReturnToRecycleGacha(this);
}

// Catches every way of closing without a yes, whichever button or screen change caused it, because
// each ends in destruction. After a yes the choice must stand, so nothing is sent.
void RecycleGachaSelectCardConfirmPopupView::OnDestroy() {
  if (isAccepted) return;
  CurrentScreen::Send<IRecycleGachaMaterialSelectionEventHandler>([](auto& screen) { screen.OnClickCardClear(); });
}

void RecycleGachaSelectView::SetUI(const CardDataModel& cardDataModel) {
  const auto card = CardModelRepository::GetCardModel(cardDataModel);
  if (!card) return;
  constexpr int size = 98;
  recycleGachaSelectCardTitleText->SetText(card->Name());
  selectCardParts->InitializeEvolutionPopupView(card, false);
  selectCardParts->SetSize(size);
  constexpr std::pair<CardDetailType, const char*> kinds[] = {
      {CardDetailType::Instrument, "楽器"}, {CardDetailType::Grimoire, "魔書"}, {CardDetailType::Talisman, "魔具"},
      {CardDetailType::Stick, "祈祷"},      {CardDetailType::Sword, "刀剣"},    {CardDetailType::Hammer, "打撃"},
      {CardDetailType::Gun, "射出"},        {CardDetailType::Spear, "長柄"}};
  // The kinds in the table differ, so at most one matches: a sword gives the label followed by 刀剣,
  // each part localized by itself. A kind that is not listed leaves the text as it was.
  for (const auto& [kind, name] : kinds)
    if (kind == card->CardDetailType())
      recycleGachaSelectCardTypeTitleText->SetText(LocalizationManager::LocalizeScript("武器種：") +
                                                   LocalizationManager::LocalizeScript(name));
}

}  // namespace Varek::View::Gacha
