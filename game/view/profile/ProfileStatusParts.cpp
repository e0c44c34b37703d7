/*
 * Shows a player's strength and the figure they present. SetData, in the header, writes the values
 * and calls ShowFigures, which keeps the weapon and nightmare and starts building the avatar.
 * SetWeaponData and SetNightmareData then choose between the two figures, so they must come after
 * SetData. Both go through SwitchFigure, which keeps buttons, arrows and figures in step.
 */
#include "game/view/profile/ProfileStatusParts.h"

#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Profile {

using Card::ShowPart;

namespace {

constexpr TextKey levelText{50578};
// Two pages side by side: the stats and the reductions of skill costs.
constexpr int statusListHorizontalPages = 2, statusListVerticalPages = 1;

}  // namespace

void ProfileStatusParts::OnCreate() {
  // Puts both pages under the scrolling content, the stats first.
  for (SceneObject* page : {&stats->GetObject(), &spReductions->GetObject()})
    page->SetParent(scrollSnapSelector->Content().Get(), false);
}

void ProfileStatusParts::InitScrollSnapSelector() {
  // Without boards the second page, the scrolling and the pager are all off, which leaves the
  // stats alone.
  const bool hasBoards = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockCharacterBoard);
  ShowPart(spReductions, hasBoards);
  scrollSnapSelector->SetEnabled(hasBoards);
  scrollSnapSelector->SetScrollSnapPagerActive(hasBoards);
  if (hasBoards)
    scrollSnapSelector->InitScrollSnapSelector(statusListHorizontalPages, statusListVerticalPages, 0, 0, true);
}

void ProfileStatusParts::ShowSpReduction(int questLevel, int gvgLevel) {
  spReductions->questSp->SetText(levelText(questLevel));
  spReductions->gvgSp->SetText(levelText(gvgLevel));
}

void ProfileStatusParts::ShowFigures(int characterMstId, int weaponCardMstId, int nightmareCardMstId) {
  const auto weapon = CardModelRepository::GetCardModel(weaponCardMstId);
  // A card without master data counts as no weapon, so later code needs to test just this pointer.
  weaponCardModel = weapon && weapon->Master() ? weapon : nullptr;
  nightmareCardMstModel = CardMstModelRepository::GetByCardMstId(nightmareCardMstId);
  const bool hasNightmare = static_cast<bool>(nightmareCardMstModel);
  nightmareButton->SetInteractable(hasNightmare);
  ShowPart(nightmareButtonImage1, hasNightmare);
  ShowPart(nightmareButtonImage2, !hasNightmare);
  // Hidden until SetNightmareData chooses it.
  ShowPart(enemySpineParts, false);
  const auto job = CharacterModelRepository::GetByCharacterMstId(characterMstId);
  // Without a job no avatar is built, but the weapon and nightmare above are already stored.
  if (!job) return;
  characterAvatar->Initialize(job, weaponCardModel, avatarScale, Guarded(this, [this](Ref<Animator> animator) {
                                // Without an animator there is no pose to set, and the mesh isn't
                                // hidden and revealed.
                                if (!animator) return;
                                animator->SetInteger("RoleType", 1);
                                StartTask(RevealAvatar());
                              }));
}

// Its first frames are those of the pose that it is built in.
Routine ProfileStatusParts::RevealAvatar() {
  // Hidden for two frame ends, then shown again.
  characterAvatar->ShowAvatarMesh(false);
  co_await EndOfFrame();
  co_await EndOfFrame();
  characterAvatar->ShowAvatarMesh(true);
}

bool ProfileStatusParts::SetWeaponData() {
  // The button doubles as the record of what is shown: it is disabled while the weapon figure is
  // up, so a second call returns false.
  if (!weaponButton->IsInteractable()) return false;
  SwitchFigure(true);
  // No weapon gives rarity 0 and an empty name, which ShowName turns into no rarity image and no
  // text.
  ShowName(weaponCardModel ? weaponCardModel->Rarity() : 0, weaponCardModel ? weaponCardModel->Name() : "");
  return true;
}

bool ProfileStatusParts::SetNightmareData() {
  // Without a nightmare the current figure stays.
  if (!nightmareCardMstModel) return false;
  SwitchFigure(false);
  enemySpineParts->SetCardDetailUI(nightmareCardMstModel);
  ShowName(nightmareCardMstModel->rarity, nightmareCardMstModel->name);
  return true;
}

void ProfileStatusParts::SwitchFigure(bool isWeapon) {
  weaponButton->SetInteractable(!isWeapon);
  // Offered while the weapon is shown, and then just if there is a nightmare to switch to.
  nightmareButton->SetInteractable(isWeapon && nightmareCardMstModel);
  ShowPart(weaponButtonArrow, isWeapon);
  ShowPart(nightmareButtonArrow, !isWeapon);
  ShowPart(characterAvatar, isWeapon);
  ShowPart(enemySpineParts, !isWeapon);
}

void ProfileStatusParts::ShowName(int rarity, const std::string& name) {
  ShowPart(spineRarityImage, rarity > 0);
  // Not asked for rarity 0, where the image is hidden.
  if (rarity > 0) spineRarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(rarity));
  spineName->SetText(name);
}

}  // namespace Varek::View::Profile
