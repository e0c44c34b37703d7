#pragma once
#include "engine/ui/Image.h"
#include "game/view/common_canvas/BaseCanvas.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"
#include "game/view/common_canvas/header/HeaderButtons.h"
#include "game/view/common_canvas/header/HeaderGvgButton.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::CommonCanvas {

class HeaderParts : public Component {
 public:
  WIRED_SELF(CanvasScalerExtension, extension);
  WIRED(SceneObject, headerMaskImage);  // in the strip above, which other screens don't have
  WIRED(Image, headerBackgroundImage);
  WIRED(HeaderGuildButton, headerGuildButton);
  WIRED(HeaderGvgButton, headerGvgButton);
  WIRED(Text, headerMoneyValueText);
  WIRED(HeaderCoinButton, headerCoinButton);
};

// Above most screens: the player's guild, the next guild battle, gold and crystals.
class HeaderCanvas : public BaseCanvas<HeaderCanvas> {
 public:
  using GetGvgViewParamsRes = HeaderGvgButton::GetGvgViewParamsRes;

  void SetupCrystalAndGold(const Model::User::UserModel& user);
  void SetCrystal(int count) { headerCenterParts->headerCoinButton->SetUI(count); }
  void SetMoney(int64_t count);

  // What the server last said about guild battles. It counts unless the configuration's useCurrentSchedule is on, when
  // the schedule does.
  void SetupHeaderButton(const GetGvgViewParamsRes& answer);
  void SetCurrentGvgSchedule(HeaderGvgButton::CurrentGvgScheduleModel model);
  const std::optional<Net::Http::GvgOutBattle::GveInfo>& GveInfo() const { return Params().gve; }
  bool IsGrandColosseum() const { return Params().isGrandColosseum == 1; }
  bool IsGvgTournament() const { return Params().isGvgTournament == 1; }
  bool IsGvgColosseumSpecialEvent() const { return Params().isGvgColosseumSpecialEvent == 1; }
  CurrentGvgButtonStatus GetCurrentGvgButtonStatus() const { return GvgButton().GetCurrentGvgButtonStatus(); }
  GvgBattleStatus GetGvgBattleStatus() const { return GvgButton().GetGvgBattleStatus(); }

  // Shown when guilds and their battles open to the player.
  void ExecuteGvgUnblockAnime() { StartTask(headerCenterParts->headerGvgButton->ExecuteGvgUnblockAnime()); }
  Routine ExecuteGuildButtonTapAnime();

 protected:
  void OnCreate() override;

 private:
  HeaderGvgButton& GvgButton() const { return *headerCenterParts->headerGvgButton; }
  const GetGvgViewParamsRes& Params() const { return GvgButton().Params(); }

  WIRED(HeaderParts, headerCenterParts);
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::HeaderCanvas;
}
