/*
 * Fills the popups that invite the player to a guild or its battles, all three through the same
 * SetData. The toggle only arms or clears onGone, and OnDestroy runs it, so the choice takes
 * effect when the popup goes.
 */
#include "game/view/my_page/popup/SolicitationPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::MyPage {

PREFAB("Popup/Mypage/GuildSolicitationPopup", GuildSolicitationPopup);
PREFAB("Popup/Mypage/ColosseumSolicitationPopup", ColosseumSolicitationPopup);
PREFAB("Popup/Mypage/ColosseumComebackSolicitationPopup", ColosseumComebackSolicitationPopup);

bool SolicitationPopup::SetData(const BaseInitialData& data) {
  constexpr TextKey DontShowToggleText{52304}, ColosseumTimeText{19465};
  const auto* offer = data.As<InitialData>();
  if (!offer) return false;
  dontShowToggle->GetComponentInChildren<Text>(true)->SetText(DontShowToggleText(offer->dontShowDays));
  // The handler keeps its own copy of the callback, as it runs long after SetData has returned.
  // Switching the toggle off again clears onGone, so the last position counts.
  dontShowToggle->onValueChanged.Add(
      [this, keepAway = offer->keepAway](bool isOn) { onGone = isOn ? keepAway : nullptr; });
  colosseumTimeText->SetText(offer->timeText.empty() ? "" : ColosseumTimeText() + "  " + offer->timeText);
  pictureLoad.Start(this, BannerAssetLoader::LoadWallBannerSprite(offer->assetBundleName, offer->resourceName), banner);
  return true;
}

void SolicitationPopup::OnDestroy() {
  if (onGone) onGone();
}

}  // namespace Varek::View::MyPage
