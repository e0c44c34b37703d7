/*
 * Switches a page between two states, a guild already applied to and a recommended one, and fills
 * the guild's card if there is a guild. SetGuildInformationView() derives the state from the
 * model, so its callers needn't call SwitchView() themselves.
 */
#include "game/view/guild/NotAffiliationGuildParts.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Guild {

// The card sits 78 higher while an application is open, since the button for another guild is
// hidden then.
void NotAffiliationGuildParts::SwitchView(bool isApplying) {
  constexpr Vector2 askedPlace{0, -117}, recommendedPlace{0, -195};  // below the button for another one
  joinRequestGuildGuide->GetObject().SetActive(isApplying);
  joinRequestHeadingTextImage->GetObject().SetActive(isApplying);
  recommendedGuildGuide->GetObject().SetActive(!isApplying);
  recommendedGuildHeadingTextImage->GetObject().SetActive(!isApplying);
  viewOtherGuildButton->GetObject().SetActive(!isApplying);
  notAffiliationGuildInformation->GetObject().GetTransform().SetAnchoredPosition(isApplying ? askedPlace
                                                                                            : recommendedPlace);
}

void NotAffiliationGuildParts::SetGuildInfomationImage(const SpritePtr& sprite) {
  if (sprite) {
    infomationImage->SetSprite(sprite);
  } else if (LocalizationManager::Language() == LanguageType::JP) {
    // Brings back the sprite that OnCreate() kept from the image. In other languages a missing
    // sprite changes nothing, and the image keeps what it last had.
    infomationImage->SetSprite(informationSprite);
  }
}

void NotAffiliationGuildParts::SetGuildInformationView(const Ptr<GuildModel>& guildModel,
                                                       bool isOwnGuildHaveMasterAuthority) {
  // No guild counts as not applying, so the headings for a recommendation are shown even with the
  // card hidden.
  SwitchView(guildModel && guildModel->ApplyingType() == ApplyingType::Join);
  notAffiliationGuildInformation->GetObject().SetActive(guildModel != nullptr);
  if (guildModel) notAffiliationGuildInformation->Initialize(guildModel, isOwnGuildHaveMasterAuthority);
}

}  // namespace Varek::View::Guild
