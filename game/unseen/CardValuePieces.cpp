// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CardValuePieces.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

// Fills the small views of a card: one rarity icon out of a row, the level and limit break texts,
// and the rows of skills. Each skill setter first calls ShowRows, which switches all six parts on
// or off, and then fills the rows that are visible. So a view can go from a weapon to an art
// without keeping rows of the weapon.
void RarityIcon::SetRarityIconTypeView(int rarityType) {
  // Rarity 3 leaves only the fourth icon on; a number outside the list turns all of them off.
  for (int i = 0; const auto& icon : rarityIconList) ShowPart(icon, i++ == rarityType);
}

void BaseCardView::Initialize() {
  constexpr int sampleLevel = 77, sampleLimitBreaks = 2;
  SetBaseCardLevelValueNumText(sampleLevel);
  SetBaseCardLimitBreakValueText(sampleLimitBreaks);
}

void BaseCardView::SetBaseCardLevelValueNumText(int cardLevelValueNum) {
  if (cardLevelValueNum < 1) return Log::Error("{}", noSuchValue);
  baseCardLevelValueText->SetText(LocalizationManager::LocalizeScript("Lv:") + std::to_string(cardLevelValueNum));
}

void BaseCardView::SetBaseCardLimitBreakValueText(int cardLimitBreakValueNum) {
  // A card without limit breaks is refused as well: 0 is logged, and the number from before stays.
  if (cardLimitBreakValueNum < 1) return Log::Error("{}", noSuchValue);
  baseCardLimitBreakValueText->SetText(std::to_string(cardLimitBreakValueNum));
}

// A protector gets the quest support row alone; weapons and arts get the quest and GvG rows, with
// a line between them for weapons only. The last two parts start hidden in every case.
void CardDetailSkillDetailParts::ShowRows(bool isProtector, bool isWeapon) {
  ShowPart(cardDetailQuestSkillDetailParts, !isProtector);
  ShowPart(cardDetailQuestSupportSkillDetailParts, isProtector);
  ShowPart(punctuationLine001, isWeapon);
  ShowPart(cardDetailGvgSkillDetailParts, !isProtector);
  ShowPart(punctuationLine002, false);
  ShowPart(cardDetailGvgSupportSkillDetailParts, false);
}

void CardDetailSkillDetailParts::SetWeaponSkillDetailView(const WeaponSkills& skills) {
  ShowRows(false, true);
  cardDetailQuestSkillDetailParts->SetWeaponSkill(skills.quest);
  cardDetailGvgSkillDetailParts->SetWeaponSkill(skills.gvg);
  // An empty name means that there is no support skill. ShowRows has already hidden its row and
  // line, so nothing is left to do.
  if (skills.gvgSupport.name.empty()) return;
  ShowPart(punctuationLine002, true);
  ShowPart(cardDetailGvgSupportSkillDetailParts, true);
  cardDetailGvgSupportSkillDetailParts->SetSupportSkill(skills.gvgSupport);
}

void CardDetailSkillDetailParts::SetProtectorSkillDetailView(const SkillRowValues& skill) {
  ShowRows(true, false);
  cardDetailQuestSupportSkillDetailParts->SetProtectorSkill(skill);
}

void CardDetailSkillDetailParts::SetArtSkillDetailView(const ArtSkills& arts) {
  ShowRows(false, false);
  cardDetailQuestSkillDetailParts->SetArt(arts.quest);
  cardDetailGvgSkillDetailParts->SetArt(arts.gvg);
}

}  // namespace Varek::View::Card
