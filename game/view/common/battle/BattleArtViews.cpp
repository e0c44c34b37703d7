/*
 * Fills the small views around arts: a count with its button, a figure that is tinted anew in
 * every frame, and a banner of texts that can remove itself. The banner's public Init methods only
 * put the wording together, and Show writes it.
 */
#include "game/view/common/battle/BattleArtViews.h"

#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Common {

namespace {
constexpr const char* NameColour = "#a54410ff";
// The colour tag stays open; whoever calls this has to append the closing tag, as both callers do
// with the text that follows.
std::string Opened(const std::string& userName) {
  return fmt::format("<color={}>{}", NameColour, WithoutEffect(userName));
}
}  // namespace

void BattleEternalArtView::Init(bool isOwns, bool artActive, int count, int guildId) {
  GetObject().SetActive(count > 0);
  // Below 1 the view is only hidden; text, place and button keep their old values.
  if (count < 1) return;
  const Vector2 offset = isOwns ? OWN_POS.Get() : ENEMY_POS.Get();
  // Without an active art the offset is mirrored through the origin: the own side's default (35,
  // 35) becomes (-35, -35).
  countText->GetObject().GetTransform().SetLocalPosition(artActive ? offset : -offset);
  countText->SetText(std::to_string(count));
  btnTarget->isOwnSide = isOwns;
  btnTarget->guildIDCheck = guildId;
  btnTarget->GetObject().SetActive(!artActive);  // the timer has a button of its own
}

void CutinNightmareView::init(Ref<Graphic> figure, const std::string& artSkillNameText) {
  tinted = std::move(figure);
  // Invisible until the first OnUpdate applies the clip's values, so that it doesn't flash up
  // untinted.
  if (tinted) tinted->SetColor(Color::Clear());
  if (artSkillName) artSkillName->SetText(artSkillNameText);
}

void CutinNightmareView::OnUpdate() {
  // One brightness for all three channels darkens without shifting the hue: 0.5 halves red, green
  // and blue alike.
  if (tinted) tinted->SetColor({materialBrightness, materialBrightness, materialBrightness, materialAlpha});
}

void NightmareTextCutinView::OnStart() {
  // With selfcheck off, the banner stays until something else calls DeleteObject or destroys it.
  if (selfcheck) Invoke("DeleteObject", timerForDelLim, [this] { DeleteObject(); });
}

void NightmareTextCutinView::InitStart(const std::string& userName, const std::string& skillName, SpritePtr iconImage) {
  Show(Opened(userName) + LocalizationManager::Localize(22850, "</color>がナイトメアを使用"),
       Format(LocalizationManager::Localize(22852, "【{0}】を準備開始"), skillName), "", iconImage);
}

void NightmareTextCutinView::InitAffect(const std::string& userName, const std::string& skillName,
                                        const std::string& skillDetail, SpritePtr iconImage) {
  Show(Format(LocalizationManager::LocalizeScript("<color={0}>{1}</color>が"), NameColour, WithoutEffect(userName)),
       Format(LocalizationManager::Localize(22854, "【{0}】を発動"), skillName), skillDetail, iconImage);
}

void NightmareTextCutinView::InitRaidPlayerLethalArtStart(const std::string& userName, const std::string& skillName,
                                                          SpritePtr iconImage) {
  Show(Opened(userName) + "</color>が奥義を使用", "【" + skillName + "】を準備開始", "", iconImage);
}

void NightmareTextCutinView::Show(const std::string& who, const std::string& what, const std::string& detail,
                                  SpritePtr icon) {
  // Without an icon the picture already there remains.
  if (icon) userIcon->SetSprite(std::move(icon));
  whoText->SetText(who);
  whatText->SetText(what);
  detailText->SetText(detail);
}

}  // namespace Varek::View::Common
