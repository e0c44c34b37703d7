#pragma once
#include "engine/figures/Figure.h"
#include "engine/ui/CanvasGroup.h"
#include "game/model/guild/GuildShipMstModels.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Guild {

enum class GuildShipFadeType { FadeIn, FadeOut };

class IGuildTopShipEventHandler {
 public:
  virtual void OnClickShipButton() = 0;
};

class GuildShipObjectButton : public ClickButton<&IGuildTopShipEventHandler::OnClickShipButton> {};

class GuildShipObject : public Component {
 public:
  WIRED(Figure, skeleton);
  WIRED(GuildShipObjectButton, shipButton);  // hidden where the ship isn't to be enlarged
};

// A guild's ship on a page. It can't be seen until it has been given its three parts and is faded in.
class GuildShipObjectShowParts : public Component, public IGuildTopShipEventHandler {
 public:
  // Without a texture the page stays as it is; without a master the ornaments are the default part's.
  void SetGuildShipTexture(GuildShipPartsType type, const GuildShipPartsMstModel& mst, const TexturePtr& texture);
  void FadeGuildShip(GuildShipFadeType fadeType);

  // Between its place on the page, and large in front of a page that has faded.
  void ChangeGuildShipView();
  void OnClickShipButton() override { ChangeGuildShipView(); }
  bool ShipShowFlag() const { return shipShowFlag; }

  std::vector<Ref<CanvasGroup>> targetCanvas;  // what fades meanwhile

 protected:
  void OnCreate() override;

 private:
  Vector2 EndPosition() const;

  WIRED(GuildShipObject, shipObj);
  AUTHORED(float, showShipScale, 1.2f);
  AUTHORED(std::vector<Vector2>, endPosition, 2);  // normal, large
  AUTHORED(std::vector<Vector2>, endPositioniPhoneX, 2);
  AUTHORED(bool, IsVoz, false);
  bool shipShowFlag = false;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildShipFadeType;
using View::Guild::GuildShipObjectShowParts;
}  // namespace Varek
