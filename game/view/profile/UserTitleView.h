/*
 * Declares the plate of a title, which is both a button and the view that an object part can hold.
 * InitializeObjectView supplies the model and starts the picture; click and press then report that
 * model's id to two separate handlers.
 */
#pragma once
#include "engine/ui/Image.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/model/user/UserTitleModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/object/IObjectCommonView.h"

namespace Varek::View::Profile {

using EventHandler::Profile::IUserTitlePartsClickEventHandler;
using EventHandler::Profile::IUserTitlePartsPressEventHandler;

// The plate of a player's title, which explains itself when it is touched.
class UserTitleView : public BaseButton<IUserTitlePartsClickEventHandler, IUserTitlePartsPressEventHandler>,
                      public Common::IObjectCommonView {
 public:
  // Has to receive a title before the plate can be touched, because both handlers below read the
  // id from the stored model.
  void InitializeObjectView(const std::any& model) override;  // a UserTitleMstModel
  SpritePtr GetImageSprite() override { return userTitleImage->Sprite(); }
  // One number for both directions: the plate and its image become squares of this side.
  void SetSize(int size);

 protected:
  void ExecuteClick(IUserTitlePartsClickEventHandler& controller) override {
    controller.OnClickUserTitle(userTitleModel->userTitleMstId);
  }
  void ExecutePress(IUserTitlePartsPressEventHandler& controller) override {
    controller.OnPressUserTitle(userTitleModel->userTitleMstId);
  }

 private:
  WIRED(Image, userTitleImage);
  Model::User::UserTitleMstModel userTitleModel;
  // Kept as a member so that a later InitializeObjectView can stop a load that is still running.
  Common::PictureLoad titleLoad;
};

}  // namespace Varek::View::Profile

namespace Varek {
using View::Profile::UserTitleView;
}
