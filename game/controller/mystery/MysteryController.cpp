/*
 * Lets the player type an answer, sends it to the server and shows the reply in a popup. Open
 * prepares the images and the input field before it starts the transition. Typing only switches
 * the confirm button; the text to be sent is stored when the input ends. If the reply says that a
 * new stage is open, the popup's button leads on to the event's top screen.
 */
#include "engine/ui/Image.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/mystery/MysteryApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "game/view/mystery/MysteryConfirmButton.h"

namespace Varek::Controller::Mystery {

using Net::Http::Mystery::GuessMysteryManRes;

// A riddle, behind which the next stage of an event is hidden: the player types a name.
class MysteryController : public BaseController, public EventHandler::Mystery::IMysteryEventHandler {
 public:
  using InitialData = MysteryInitialData;

  // Open starts the transition itself, once images and buttons are set.
  bool IsAutoTransition() const override { return false; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    // Data of another type leaves the defaults in place.
    if (const auto* initial = data.As<InitialData>()) initData = *initial;
  }

  // The only place where inputText changes, so the answer sent is the text from the last finished
  // input, not one still being typed.
  void OnEndInput(const std::string& text) {
    ShowConfirmButton(text);
    inputText = text;
  }

  void OnClickAnswerButton() override {
    MysteryApi::GuessMysteryMan(inputText, Guarded(this, [this](const auto& answer) { ShowAnswer(answer); }),
                                Guarded(this, [this](const std::vector<BriscResError>& errors) {
                                  // Only the first error is shown, and an empty list shows
                                  // nothing.
                                  if (!errors.empty()) OnShowErrorPopup(errors.front());
                                }));
  }

 private:
  void OnStart() override { StartTask(Open()); }

  Routine Open() {
    ShowImagesOfLanguage();
    EventMaskCanvas::Instance()->Show(MaskType::Transition, EventMaskCanvas::TipsType::Quest);
    co_await EndOfFrame();
    // A player who comes from a quest result gets no back button here.
    if (initData.beforeScene == SceneType::QuestResult) backBtn->GetObject().SetActive(false);
    inputField->onEndEdit.Add({this, &MysteryController::OnEndInput});
    inputField->onValueChanged.Add({this, &MysteryController::ShowConfirmButton});
    // Called by hand to begin with an empty answer, which shows the inactive button and hides the
    // active one.
    OnEndInput("");
    StartTransitionInAnimation();
  }

  // While the player types, too, so that one tap ends that and confirms.
  void ShowConfirmButton(const std::string& text) {
    // Exactly one of the two buttons is visible at a time.
    confirmOnBtn->GetObject().SetActive(!text.empty());
    confirmOffBtn->SetActive(text.empty());
  }

  void ShowImagesOfLanguage() {
    const auto language = LocalizationManager::Language();
    const size_t group = language == LanguageType::JP ? 0 : language == LanguageType::KR ? 1 : 2;
    const auto show = [group](Image& image, const std::vector<std::string>& sprites) {
      // A list that is too short leaves the image as it is: with two sprites, a language of group
      // 2 changes nothing.
      if (group < sprites.size()) image.SetSprite(SpriteSource::Find(sprites[group]));
    };
    show(*_bannerImg, _bannerSprs);
    show(*_chooseTextImg, _chooseTextSprs);
    show(*_cautionTitleImg, _cautionTitleSprs);
  }

  void ShowAnswer(const GuessMysteryManRes& answer) {
    constexpr float moveTime = 0.3f;
    // With a new stage open the back key is off, so that it can't close the popup without the move
    // that okAct makes.
    GeneralPopupView::InitData popup{.description = answer.popupText, .isAndroidBackEnable = !answer.isNewStageOpen};
    // In the other case okAct stays empty and the player remains here, free to try another name.
    if (answer.isNewStageOpen)
      popup.okAct = [this] { OnTransitionSceneStart(std::string(NameOf(SceneType::QuestEventTop)), {}, {}, moveTime); };
    OnShowPopup(CommonOKPopupName, popup);
  }

  WIRED(View::Common::TransitionSceneBackButton, backBtn);
  WIRED(Image, _bannerImg);
  WIRED(Image, _chooseTextImg);
  WIRED(InputField, inputField);
  WIRED(View::Mystery::MysteryConfirmButton, confirmOnBtn);
  WIRED(SceneObject, confirmOffBtn);
  WIRED(Image, _cautionTitleImg);
  // Each for Japanese, for Korean and for all other languages.
  AUTHORED(std::vector<std::string>, _bannerSprs);
  AUTHORED(std::vector<std::string>, _chooseTextSprs);
  AUTHORED(std::vector<std::string>, _cautionTitleSprs);
  std::string inputText;
  InitialData initData;
};

SCENE("Mystery", MysteryController);

}  // namespace Varek::Controller::Mystery
