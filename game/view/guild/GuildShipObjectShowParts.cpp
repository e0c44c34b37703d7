/*
 * Shows a ship as a figure that starts transparent, gets its textures part by part and is then
 * tinted in. A tap on it flips shipShowFlag, which decides the ship's scale and place and whether
 * the canvases around it fade out or come back.
 */
#include "game/view/guild/GuildShipObjectShowParts.h"

#include "engine/motion/Tween.h"
#include "game/util/ViewUtil.h"
#include "game/util/guildship/GuildshipSpineUtil.h"

namespace Varek::View::Guild {

constexpr double changeSeconds = 0.5;
constexpr Color unseen{0, 0, 0, 0};

void GuildShipObjectShowParts::OnCreate() {
  shipObj->skeleton->SetColor(unseen);
  shipObj->shipButton->SetEventTarget(&GetObject());
  if (IsVoz) shipObj->GetObject().GetTransform().SetAnchoredPosition(EndPosition());
}

void GuildShipObjectShowParts::SetGuildShipTexture(GuildShipPartsType type, const GuildShipPartsMstModel& mst,
                                                   const TexturePtr& texture) {
  // Part types count from 1 and pages from 0: type 1 fills page 0.
  if (texture) shipObj->skeleton->SetPage(static_cast<size_t>(type) - 1, texture);
  GuildshipSpineUtil::SetPartSlots(*shipObj->skeleton, type, mst);
}

void GuildShipObjectShowParts::FadeGuildShip(GuildShipFadeType fadeType) {
  Tween::Kill(shipObj->skeleton);
  Tween::Tint(shipObj->skeleton, fadeType == GuildShipFadeType::FadeIn ? Color::White() : unseen, changeSeconds);
}

Vector2 GuildShipObjectShowParts::EndPosition() const {
  return (Util::ViewUtil::IsIphoneX() ? endPositioniPhoneX : endPosition)->at(shipShowFlag);
}

void GuildShipObjectShowParts::ChangeGuildShipView() {
  // Flipped first, as EndPosition() and the tweens below go by the new state: false takes place 0,
  // true place 1.
  shipShowFlag = !shipShowFlag;
  for (const auto& canvas : targetCanvas) {
    Tween::Kill(canvas);
    Tween::Fade(canvas, shipShowFlag ? 0 : 1, changeSeconds).OnComplete([canvas, isLarge = shipShowFlag] {
      // Touches change over when the fade completes, by the state that this fade was started with.
      canvas->SetBlocksTouches(!isLarge);
    });
  }
  Tween::Kill(shipObj);
  Tween::Scale(shipObj, shipShowFlag ? float{showShipScale} : 1.f, changeSeconds);
  Tween::Move(shipObj, EndPosition(), changeSeconds);
}

}  // namespace Varek::View::Guild
