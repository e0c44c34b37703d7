// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SkillDetailPopupView.h"

#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardDetail {

// Keeps a copy of the data that the popup is opened with and lays out the skill areas. The types
// from MedalExchange (0) to Mission (2) get the layout for three skills, while Undefined and
// CardMerge leave it as it was. Data of another type is refused before anything changes.
bool SkillDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  initData = *given;
  if (given->type >= CardDetailType::MedalExchange && given->type <= CardDetailType::Mission)
    OnSetMedalTradeWeapon1TypeView(given->cardModel);
  return true;
}

// Each part is set on every call, so one layout can follow another. 0 shows all but the quest
// support part, 1 only the quest and gvg parts with the first line, 2 the quest support part
// alone. Other numbers act like 1.
void SkillDetailPopupView::SetCardTypeSkillView(int cardType) {
  Card::ShowPart(questSkillParts, cardType != protectorSkill);
  Card::ShowPart(gvgSkillParts, cardType != protectorSkill);
  Card::ShowPart(punctuationLine001, cardType != protectorSkill);
  Card::ShowPart(questSupportSkillParts, cardType == protectorSkill);
  Card::ShowPart(gvgSupportSkillParts, cardType == threeSkills);
  Card::ShowPart(punctuationLine002, cardType == threeSkills);
}

}  // namespace Varek::View::CardDetail
