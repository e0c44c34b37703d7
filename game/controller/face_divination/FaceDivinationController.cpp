/*
 * Leads the player from the navigator's question to the camera, from a snapshot to the reading,
 * and on to a post about it. Ask either starts the camera or leaves the scene, and ReadPicture
 * fills the result parts and then shows them in step with the navigator's talk. Work with the
 * camera goes through Cover, which blocks touches and admits one routine at a time. isTweeted
 * decides whether a post is reported to the server first.
 */
#include "framework/common/DefaultContainer.h"
#include "framework/config/Deployment.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/http/util/UrlString.h"
#include "game/config/common/ICommonBgmConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/face_divination/FaceDivinationApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/face_divination/FaceDivinationResultParts.h"
#include "game/view/face_divination/WebCamParts.h"

namespace Varek::Controller::FaceDivination {

using namespace View::FaceDivination;
using Net::Http::FaceDivination::CheckTweetedRes;
using Net::Http::FaceDivination::TweetResultRes;

// Reads the player's face from a picture, and tells others of it if he likes.
class FaceDivinationController : public BaseController, public IFaceDivinationEventHandler {
 public:
  static constexpr int beforeTalkCondValue = 1, afterTalkCondValue = 2;  // of the navigator's talks about the picture

  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnWebCamToggleButton() override { Cover(webCamParts->ToggleCameraMode()); }
  void OnWebCamShutterButton() override { Cover(ReadPicture()); }

  void OnFaceDivinationTweetButton(const std::string& text) override {
    // After the first time only the page opens, with no new report and no new fetch of coins.
    if (isTweeted) return Post(text);
    // Copies text, which is a reference to the caller's string and may be gone when the answer
    // arrives. The page opens only after the report has succeeded.
    const auto post = [=, this](const TweetResultRes&) {
      SetTweeted();
      CoinApi::GetCoinFromGameLib();
      Post(text);
    };
    FaceDivinationApi::TweetResult(Guarded(this, post), ShowErrors());
  }

 private:
  void OnStart() override {
    BgmManager::PlayGachaAnimation();
    // Has to be set before Ask starts, since Talk uses it straight away.
    naviExtension = NavigatorTalkControllerExtension::Of(*this);
    StartTask(Ask());
  }

  bool Talk(int occasion) {
    const auto music = DefaultContainer::Resolve<Config::ICommonBgmConfig>()->BgmGachaAnimation();
    return naviExtension->Initialize(NavigatorTalkType::FaceDivination, occasion, music.cueSheetName, music.cueName);
  }

  Routine Ask() {
    const bool isAsking = Talk(beforeTalkCondValue);
    // Only TypeA starts the camera. Any other answer, or a talk that could not be started, leads
    // back out of the scene.
    if (isAsking && co_await naviExtension->WaitEndNavigatorTalkAnswer() == FaqAnswerType::TypeA)
      co_return Cover(webCamParts->InitCamera(0));
    OnTransitionSceneBackStart();
  }

  // No touch comes through until the routine has ended, in whatever way.
  void Cover(Routine work) {
    // Work that comes while another routine is covered is dropped, not queued, so a double tap
    // takes one picture.
    if (!covered.IsRunning()) covered = StartTask(RunCovered(std::move(work)));
  }
  Routine RunCovered(Routine work) {
    canvasMask->GetObject().SetActive(true);
    // Without the catch an exception would skip the last line and leave the mask over the screen
    // for good.
    try {
      co_await work;
    } catch (...) {
      LogCurrentException("The face reading");
    }
    canvasMask->GetObject().SetActive(false);
  }

  Routine ReadPicture() {
    constexpr double thinkingTime = 2, timeBehindTalk = 1;
    // A shutter tap without a running camera ends here, and the mask goes away again.
    if (!webCamParts->IsPlaying()) co_return;
    co_await webCamParts->TakeSnapshot([this](const FacePicture& picture) {
      resultParts->SetPhotoImage(picture);
      resultParts->SetResultTextList(ProcDivination(picture));
    });
    co_await Seconds(thinkingTime);
    Talk(afterTalkCondValue);
    // Runs alongside the lines below. If the talk lasts five seconds, the result parts are shown
    // after one second, behind the talk, and their animation begins after five.
    const auto presentation = StartTask(PresentResult());
    co_await Seconds(timeBehindTalk);
    resultParts->Show();
    webCamParts->Disable();
    // The answer may come after the result is on show; SetTweeted then changes the text in place.
    FaceDivinationApi::CheckTweeted(Guarded(this, [this](const CheckTweetedRes& answer) {
      if (answer.success) SetTweeted();
    }));
    // Keeps this routine, and with it the mask, alive until the talk and the animation are over.
    co_await presentation;
  }

  Routine PresentResult() {
    co_await naviExtension->WaitEndNavigatorTalk();
    co_await resultParts->Play();
  }

  static std::vector<std::string> ProcDivination(const FacePicture& picture) {
    return Model::FaceDivination::ReadFace(BriscUserInfo::userId, picture);
  }

  // Flag and label change together here, both after a new post and when the server reports an
  // earlier one.
  void SetTweeted() {
    isTweeted = true;
    resultParts->ChangeTweetedText();
  }

  // Escaped because the text becomes part of the address, where spaces or an & would break it.
  void Post(const std::string& text) { OnOpenUrl(Deployment::Current().socialPostPage + UrlString::Escape(text)); }

  WIRED(WebCamParts, webCamParts);
  WIRED(FaceDivinationResultParts, resultParts);
  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Image, canvasMask);  // takes all touches
  Ref<NavigatorTalkControllerExtension> naviExtension;
  TaskHandle covered;
  bool isTweeted = false;
};

SCENE("FaceDivination", FaceDivinationController);

}  // namespace Varek::Controller::FaceDivination
