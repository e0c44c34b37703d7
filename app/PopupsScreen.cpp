/*
 * Ties each button of a sample screen to one popup with fixed data, mostly through OnShowPopup.
 * The gift button goes a longer way: it posts to a path, the handler registered here for that path
 * answers, and the message in the answer is shown in a popup. The question popup leads on to a
 * second one through a callback.
 */
#include "engine/ui/Button.h"
#include "engine/ui/SpriteSource.h"
#include "engine/ui/Text.h"
#include "game/config/AppConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/AccountBanUserPopupView.h"
#include "game/view/common/AdMovieShowConfirmPopup.h"
#include "game/view/common/CommonSelectPopupView.h"
#include "game/view/common/GeneralPopupView.h"
#include "game/view/common/MaintenancePopupView.h"
#include "standin/Handler.h"

// All common popups to be tried, and a call to the servers: ./run --scene Popups. With --cut "/api/sample/*" that call
// loses its connection.
namespace Sample {

using namespace Varek;

// The handler and the post share this constant, so that they can't drift apart.
constexpr const char* giftPath = "/api/sample/receive_gift";

// A raw string: its quotes and blank lines are part of the text as they stand here.
constexpr const char* leaveGuild = R"(Leave the guild "Larks at Dawn"?

Your share of the treasury stays there, and you can join another guild after 24 hours.

The leader will be told.)";

// Built with the program's static objects, not by the screen. It reads nothing from the request
// and changes nothing of the player, so each call gets the same answer.
static const Standin::Handler receiveGift(giftPath, [](const BriscEmptyReq&, Standin::Player&) {
  return CommonRes{.success = true, .message = "You have received a moonstone."};
});

class PopupsScreen : public BaseController {
 protected:
  void OnStart() override {
    titleText->SetText("Popups");
    questionButton->onClick.Add([this] { AskTwice(); });
    giftButton->onClick.Add([this] { ReceiveGift(); });
    choiceButton->onClick.Add([this] { Choose(); });
    maintenanceButton->onClick.Add([this] {
      OnShowPopup(MaintenancePopupName,
                  MaintenancePopupView::InitData{.code = Config::AppConfig::UrgentMaintenanceCode});
    });
    // This popup gets its data with the defaults, the next one a filled set of another type.
    suspendedButton->onClick.Add([this] { OnShowPopup(BanPopupName, BanPopupView::InitData{}); });
    banButton->onClick.Add([this] {
      OnShowPopup(LoginBanPopupName,
                  AccountBanUserPopupView::InitData{
                      .isChatBan = true, .nickName = "Ragnar", .playerId = 4711, .reason = 8, .endDate = "2038-01-19"});
    });
    cacheButton->onClick.Add([this] { OnShowPopup(cacheClearPopupName); });
    newsButton->onClick.Add([this] { OnShowAnnounce(1); });
    // ChooseFlag has to wait for a dictionary, so it runs as a task.
    flagButton->onClick.Add([this] { StartTask(ChooseFlag()); });
    videoButton->onClick.Add([this] {
      OnShowPopup("AdMovieShowConfirmPopup",
                  AdMovieShowConfirmPopup::InitialData{SpriteSource::Find("banner-lanterns")});
    });
  }

 private:
  void AskTwice() {
    // Tell is passed as the callback and opens the second popup.
    OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = leaveGuild},
                {this, &PopupsScreen::Tell});
  }
  void Tell() { ShowMessage("The guild battle begins in five minutes."); }

  void ReceiveGift() {
    // The lambda holds a bare this, so Guarded is given the screen along with it.
    AppMsgPackDataApi::Post<CommonRes>(giftPath, std::nullopt,
                                       Guarded(this, [this](const CommonRes& gift) { ShowMessage(gift.message); }));
  }
  void ShowMessage(const std::string& text) {
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = text});
  }

  // A call needs all its arguments first, so the popup opens only once the dictionary has come.
  Routine ChooseFlag() { ShowSelectFlagPopup(SelectCountryCode, true, co_await GetFlagDictionary(), false); }

  void Choose() {
    // No callback is passed, so the choice has no effect on this screen.
    OnShowPopup(CommonSelectPopupName, CommonSelectPopupView::InitData{.description = "Which of them goes with you?",
                                                                       .firstSelectItemText = "Elenor",
                                                                       .secondSelectItemText = "The wolf"});
  }

  WIRED(Text, titleText);
  WIRED(Button, questionButton);
  WIRED(Button, giftButton);
  WIRED(Button, choiceButton);
  WIRED(Button, maintenanceButton);
  WIRED(Button, suspendedButton);
  WIRED(Button, banButton);
  WIRED(Button, cacheButton);
  WIRED(Button, newsButton);
  WIRED(Button, flagButton);
  WIRED(Button, videoButton);
};
SCENE("Popups", PopupsScreen);

}  // namespace Sample
