/*
 * Fills the header with the player's amounts and guild name, and passes what the server tells
 * about guild battles on to the guild battle button. That button keeps the data and does the
 * counting; the canvas only decides whether an answer reaches it.
 */
#include "game/view/common_canvas/header/HeaderCanvas.h"

#include "game/config/ConfigRepository.h"
#include "game/config/guild/GuildDefine.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/global/ToStringExtand.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::CommonCanvas {

void HeaderCanvas::OnCreate() {
  BaseCanvas::OnCreate();
  // Zeros stand here until SetupCrystalAndGold brings the player's amounts.
  SetCrystal(0);
  SetMoney(0);
}

void HeaderCanvas::SetupCrystalAndGold(const UserModel& user) {
  SetCrystal(user.Coin());
  SetMoney(user.money);
}

void HeaderCanvas::SetMoney(int64_t count) {
  headerCenterParts->headerMoneyValueText->SetText(ToStringExtand::ToStringWithComma(count));
}

void HeaderCanvas::SetupHeaderButton(const GetGvgViewParamsRes& answer) {
  headerCenterParts->headerGuildButton->SetUI();
  // With the schedule in use the answer goes no further, so GveInfo and the other readers of
  // Params keep what the button had before.
  if (!ConfigRepository::Get<Data::Gvg::GvgConfigValue>().useCurrentSchedule) GvgButton().SetData(answer);
}

void HeaderCanvas::SetCurrentGvgSchedule(HeaderGvgButton::CurrentGvgScheduleModel model) {
  GvgButton().SetCurrentGvgSchedule(std::move(model));
}

Routine HeaderCanvas::ExecuteGuildButtonTapAnime() {
  const Ref<HeaderGuildButton> button = headerCenterParts->headerGuildButton;
  button->SetTapAnimation(true);
  co_await Seconds(3);
  // Runs only if the routine gets through its three seconds; the animation stays on until then.
  button->SetTapAnimation(false);
}

void HeaderCoinButton::SetUI(int coinCount) {
  headerCoinValueText->SetText(ToStringExtand::ToStringWithComma(coinCount));
}

void HeaderGuildButton::OnEnable() {
  ClickButton::OnEnable();
  SetUI();
}

void HeaderGuildButton::SetUI() {
  const bool isReleased = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased();
  const std::string name = isReleased ? GuildModelRepository::GetOwn()->GuildDataModel().GuildName()
                                      : Config::GuildDefine::guildNameAsUnavailable();
  // An empty name leaves the text that is there.
  if (!name.empty()) headerGuildNameButtonText->SetText(WithoutEffect(name));  // before the login there are no texts
}

}  // namespace Varek::View::CommonCanvas
