/*
 * Declares the plate of a guild title, which is both a button and a view that can be made for a
 * general game object. InitializeObjectView takes the model and starts the picture load; later a
 * click or a press sends the same model's id, each to its own handler interface.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/model/guild/GuildMstModels.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/object/IObjectCommonView.h"

namespace Varek::View::GuildTitle {

using EventHandler::Guild::IGuildTitlePartsClickEventHandler;
using EventHandler::Guild::IGuildTitlePartsPressEventHandler;

// The plate of a guild's title, which explains itself when it is touched.
class GuildTitleView : public BaseButton<IGuildTitlePartsClickEventHandler, IGuildTitlePartsPressEventHandler>,
                       public IObjectCommonView {
 public:
  void InitializeObjectView(const std::any& model) override;  // a GuildTitleMstModel
  // While a load runs this is still the sprite from before, since only a finished load replaces
  // it.
  SpritePtr GetImageSprite() override { return guildTitleImage->Sprite(); }
  void SetSize(int size);

 protected:
  void ExecuteClick(IGuildTitlePartsClickEventHandler& controller) override {
    controller.OnClickGuildTitle(guildTitleModel->guildTitleMstId);
  }
  void ExecutePress(IGuildTitlePartsPressEventHandler& controller) override {
    controller.OnPressGuildTitle(guildTitleModel->guildTitleMstId);
  }

 private:
  void SetGuildTitleImage();

  WIRED(Image, guildTitleImage);
  GuildTitleMstModel guildTitleModel;
  PictureLoad titleLoad;
};

}  // namespace Varek::View::GuildTitle

namespace Varek {
using View::GuildTitle::GuildTitleView;
}  // namespace Varek
