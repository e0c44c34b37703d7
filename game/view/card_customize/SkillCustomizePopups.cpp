/*
 * Fills the popups in which a player picks the skills that a draw leaves alone, confirms the draw,
 * or reads what the skills do. SetData returns false, before it touches the popup, if the data is
 * of another type or lacks a card that the popup needs. The selection popup works on its own copy
 * of the kept skills: a tap toggles an entry there, Refresh redraws from it, and the OK button
 * hands it to the controller. A skill whose mstId is 0 counts as an empty place, and its button or
 * row is hidden.
 */
#include "game/view/card_customize/SkillCustomizePopups.h"

#include "game/config/ConfigRepository.h"
#include "game/config/ViewDefine.h"
#include "game/data/card_customize/CardCustomConfigValue.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;

PREFAB("Popup/SkillCustomize/KeepSkillSelectionPopup", KeepSkillSelectionPopup);
PREFAB("Popup/SkillCustomize/KeepSkillSelectionErrorPopup", KeepSkillSelectionErrorPopupView);
PREFAB("Popup/SkillCustomize/SkillCustomizeConfirmPopup", SkillCustomizeConfirmPopupView);
PREFAB("Popup/SkillCustomize/SkillCustomizePopup", SkillCustomizePopup);

// With tickets in hand the count is shown before and after payment. With none there is no change
// to show, so a plain 0 stands there instead. Crystals get both numbers either way.
void KeepCostParts::Show(const KeptSkills& keptSkills) {
  if (keptSkills.ticketNum > 0)
    ticketCount->Show(keptSkills.ticketNum, keptSkills.AfterTicketNum());
  else
    ticketCount->ShowHeld(0);
  crystalCount->Show(keptSkills.crystalNum, keptSkills.AfterCrystalNum());
}

// The button holds no choice itself. It looks up the popup among its parents at the moment of the
// click, so it must sit below a KeepSkillSelectionPopup.
void SkillCustomizeKeepOkButton::Execute(ISkillCustomizeEventHandler& controller) {
  controller.OnClickKeepSkillSelectionPopupOkButton(GetComponentInParent<KeepSkillSelectionPopup>()->Kept());
}

// The index ties three things together: the button in skillButtonList, the place that its tap
// toggles, and the position in what CustomSkillsOf gives. Reorder one alone and a button would
// show one skill but toggle another.
static constexpr SkillCustomType places[] = {SkillCustomType::Quest, SkillCustomType::Front, SkillCustomType::Auto};

void KeepSkillSelectionPopup::OnCreate() {
  // The index is captured by value because the handlers run long after the loop has ended. The
  // list has three buttons, as many as there are places.
  for (size_t i = 0; i < skillButtonList.size(); i++)
    skillButtonList[i]->onClick.Add([this, i] { OnSetKeepSkillButtonlist(places[i]); });
}

bool KeepSkillSelectionPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given || !given->baseCardModel) return false;
  // A copy, so that toggling doesn't touch the caller's data. It must come before the text below,
  // whose price is read through Kept().
  initData = *given;
  keepSkillText->SetText(LocalizationManager::LocalizeScript("※1スキルにつき魔晶石") +
                         std::to_string(Kept().keepCustomSkillPrice) +
                         LocalizationManager::LocalizeScript("個、もしくは\nチケット1枚でKEEPできます。"));
  // An empty place hides its button but still moves the index on, so the later skills keep their
  // own buttons. If only the middle skill is missing, the third is still shown on button 2.
  for (size_t i = 0; const auto& [place, skill] : CustomSkillsOf(*initData.baseCardModel)) {
    ShowPart(skillButtonList[i], skill.mstId != 0);
    skillButtonList[i++]->skillSetView->SetSkillView(skill);
  }
  Refresh();
  return true;
}

// A tap gives only the place, so the card is searched for the skill that sits there, and Toggle
// gets both the place and the skill's id.
void KeepSkillSelectionPopup::OnSetKeepSkillButtonlist(SkillCustomType place) {
  for (const auto& [of, skill] : CustomSkillsOf(*initData.baseCardModel))
    if (of == place) initData.keptSkills.Toggle(place, skill.mstId);
  Refresh();
}

// Goes over all three buttons and not just the tapped one, since a single toggle changes the
// shared choice from which Kept() answers for each place. The cost and the notice that no further
// skill can be kept follow from the same choice.
void KeepSkillSelectionPopup::Refresh() {
  for (size_t i = 0; i < skillButtonList.size(); i++) {
    skillButtonList[i]->skillSetView->SetKeepSkill(Kept().Keeps(places[i]));
    skillButtonList[i]->SetInteractable(Kept().CanToggle(places[i]));
  }
  ticketCrystalParts->Show(Kept());
  ShowPart(crystalNothingCountText, !Kept().CanKeepAnother());
}

bool KeepSkillSelectionErrorPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  // There are no kept skills to ask for the price here, so it comes straight from the config. It
  // fills {0} in the text, and the ticket price fills {1}.
  const int price = ConfigRepository::Get<Data::CardCustomize::CardCustomConfigValue>().keepCustomSkillPrice;
  const std::string text =
      LocalizationManager::LocalizeScript("※1スキルにつき魔晶石{0}個、もしくは\nチケット{1}枚でKEEPできます。");
  keepSkillText->SetText(Format(text, price, CardCustomizeDefine::TicketPrice));
  afterCrystalCountText->SetText(std::to_string(given->crystalCount));
  return true;
}

// The rows and the cost are filled in first. If nothing is kept there is no cost to show, so its
// panel is hidden and the popup loses that panel's height: 600 high with a panel of 120 becomes
// 480. The width stays as it is.
bool SkillCustomizeConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given || !given->baseCardModel) return false;
  keepSkillRows->Initialize(*given->baseCardModel);
  keepSkillRows->SetSkillKeeplistView(given->keptSkills);
  ticketCrystalParts->Show(given->keptSkills);
  if (!given->keptSkills.skillCustomTypeList.empty()) return true;
  ShowPart(ticketCrystalParts, false);
  auto& popup = GetObject().GetTransform();
  popup.SetSize(popup.Size() - Vector2{0, ticketCrystalParts->GetObject().GetTransform().Size().y});
  return true;
}

void SkillCustomizeStatusParts::Show(const Ptr<CardModel>& card) {
  baseCardParts->SetSize(tileSize);
  baseCardParts->InitializeEvolutionPopupView(card, false);
  cardName->SetCardNameValueView(card->Name());
  levelValue->SetLevelValueView(card->Level(), false);
  levelMaxValue->SetLevelMaxValueView(card->MaxLevel());
  statusValue->SetStatusValueView(card->Attack(), card->Defence(), card->MagicAttack(), card->MagicDefence(), false,
                                  false);
}

// The three rows go through one loop as their common type, SkillRow. A row is filled only if its
// skill exists; otherwise it is just hidden and keeps its old text unseen.
void SkillCustomizeCardSkillDetailParts::SetWeaponSkillDetailView(const Card::WeaponSkills& skills) {
  const bool hasGvg = skills.gvg.mstId != 0, hasSupport = skills.gvgSupport.mstId != 0;
  for (const auto& [row, skill] : {std::pair{Ref<Card::SkillRow>(questSkillParts), &skills.quest},
                                   {Ref<Card::SkillRow>(gvgSkillParts), &skills.gvg},
                                   {Ref<Card::SkillRow>(gvgSupportSkillParts), &skills.gvgSupport}}) {
    ShowPart(row, skill->mstId != 0);
    if (skill->mstId != 0) row->SetWithoutLevels(*skill);
  }
  ShowPart(punctuationLine001, hasGvg || hasSupport);
  ShowPart(punctuationLine002, hasSupport);
}

bool SkillCustomizePopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given || !given->baseCardModel) return false;
  // Takes the skill by value, so the colour markup goes into a copy of the name and the card's own
  // skill stays plain. Kept skills come out dark brown, the ones to be drawn red.
  const auto named = [&](SkillCustomType place, Card::SkillRowValues skill) {
    skill.name = ViewDefine::ColorText(
        skill.name, given->keptSkills.Keeps(place) ? ViewDefine::BaseDarkBrownColor : ViewDefine::BaseRedColor);
    return skill;
  };
  const auto [quest, front, support] = CustomSkillsOf(*given->baseCardModel);
  skillCustomizeStatusParts->Show(given->baseCardModel);
  // The empty last entry stands for the one member of WeaponSkills that this popup has no value
  // for.
  scrollRect->rows->SetWeaponSkillDetailView(
      {named(quest.place, quest.skill), named(front.place, front.skill), named(support.place, support.skill), {}});
  return true;
}

}  // namespace Varek::View::CardCustomize
