/*
 * Offers the ways to find a player: by ID, by a friend pass number, from recommendations, or by
 * sharing one's own ID on a social service. The popups hand themselves back when OK is pressed;
 * NumberIn checks what was typed before a request goes out, and Showing turns the answer into a
 * move to the FriendSearchResult scene. A malformed number is refused in the popup, and the
 * server's reasons are written there too. Recommendations skip the search and open the FriendList
 * scene, which fetches them on its own.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "framework/sns/KorvoSNS.h"
#include "game/config/profile/ProfileConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/relation_ship/FriendListInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/net/relation_ship/RelationShipApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/friend/FriendButtons.h"
#include "game/view/friend/FriendPopups.h"

namespace Varek::Controller::RelationShip {

using namespace View::Friend;
using Model::RelationShip::RelationShipListButtonType;
using Model::RelationShip::RelationShipModelFactory;
using Net::Http::RelationShip::RelationshipDataRes;

// The ways to find players whom one can follow, and to be found.
class FriendAddController : public BaseController,
                            public IFriendSearchPopupEventHandler,
                            public IFriendSearchOKButtonEventHandler,
                            public IFriendPassIssueEventHandler,
                            public IFriendPassRegistEventHandler,
                            public IFriendPassRegistDialogOkButtonEventHandler,
                            public IFriendRecommendButtonEventHandler,
                            public ILineButtonEventHandler,
                            public ITwitterButtonEventHandler,
                            public IFacebookButtonEventHandler {
 public:
  // NumberIn takes these as the least number of characters to accept, and puts them into the
  // message that refuses a shorter text.
  static constexpr int friendPassWordCount = 5, playerIdWordCount = Config::Profile::ProfileConfig::PlayerIdLength;

  // Goes with Open, which calls StartTransitionInAnimation itself once the frame has ended.
  bool IsAutoTransition() const override { return false; }

  void ShowSearchFriendPopup(const std::string& pagePopUpName) override {
    OnShowPopup(pagePopUpName, FriendNumberPopup::InitData{});
  }

  void OnSearchFriend(Ref<FriendIdSearchPopupParts> popup) override {
    constexpr TextKey notFound{20944};
    // Without a number no request is sent, since NumberIn has already written its message. The
    // error callback is bound to the popup and not to the screen, because the popup is what it
    // writes to.
    if (const auto id = NumberIn(*popup, playerIdWordCount))
      RelationShipApi::GetFindUserDataByPlayerId(
          {*id}, Showing(RelationShipListButtonType::PlayerIdInputButton),
          Guarded(popup.Get(), [popup, notFound](const auto&) { popup->SetErrorMessage(notFound()); }));
  }

  void OnFriendPassIssue(const std::string& pagePopUpName) override { StartTask(IssuePassNumber(pagePopUpName)); }

  void OnFriendPassRegist(const std::string& pagePopUpName) override {
    OnShowPopup(pagePopUpName, FriendNumberPopup::InitData{});
  }

  void OnFriendPassRegistDialogOkButton(Ref<FriendPassInputPopupParts> popup) override {
    if (const auto number = NumberIn(*popup, friendPassWordCount))
      RelationShipApi::CheckFriendPassNumber({*number}, Showing(RelationShipListButtonType::FriendPassInputButton),
                                             Guarded(popup.Get(), [popup](const auto& errors) {
                                               // An error answer may carry an empty list; front()
                                               // must not be called on that. With several errors
                                               // the first one is shown.
                                               if (!errors.empty()) popup->SetErrorMessage(Reason(errors.front()));
                                             }));
  }

  void OnFriendRecommendButtonClicked() override {
    OnTransitionSceneStart("FriendList",
                           FriendListInitialData{.buttonType = RelationShipListButtonType::RecommendListButton});
  }

  void OnLineButtonClicked() override { Korvo::KorvoSNS::SendLineMessage(ShareText()); }
  void OnTwitterButtonClicked() override { Korvo::KorvoSNS::SendTwitterMessage(ShareText()); }
  void OnFacebookButtonClicked() override {
    using Korvo::KorvoSNS;
    KorvoSNS::ShareToFacebook(KorvoSNS::GetMakersPage(), ShareText(), KorvoSNS::GetFacebookServer());
  }

 private:
  void OnStart() override { StartTask(Open()); }

  Routine Open() {
    IEventMask::Instance()->Show(MaskType::Transition);
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  // The name is taken by value because the coroutine still needs it after co_await, when the
  // string its caller referred to may be gone.
  Routine IssuePassNumber(std::string pagePopUpName) {
    const auto answer = co_await RelationShipApi::GetFriendPassNumber({}, ShowErrors());
    // An answer without a positive number opens no popup, just as a failed request does.
    if (answer && answer->passNumber > 0)
      OnShowPopup(pagePopUpName, FriendPassGeneratePopupParts::InitData{answer->passNumber});
  }

  // None when nothing can have such a number; the popup then says how long it is.
  static std::optional<int> NumberIn(FriendNumberPopup& popup, int length) {
    const std::string& text = popup.Number();
    // Signs, spaces and full-width digits fail this test, so a negative number can't come out. An
    // empty text passes it, and is caught by the length check below.
    const bool isNumber = std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
    // With length 5, "1234" is refused as too short and "12a45" for its letter, while "12345" goes
    // on to be parsed. ParseInt yields an optional as well, so its failure ends in the same
    // message.
    const auto number = Utf16Length(text) < length || !isNumber ? std::nullopt : ParseInt(text);
    if (!number)
      popup.SetErrorMessage(Format(LocalizationManager::LocalizeScript("IDは数値{0}文字を入力してください"), length));
    return number;
  }

  // A server's text may begin with its code in parentheses.
  static std::string Reason(const BriscResError& error) {
    const std::string text = LocalizationManager::ReplaceLinebreaker(error.Message());
    // "(12)Full" becomes "Full". Without a parenthesis find gives npos, and npos + 1 wraps round
    // to 0, so the whole text is kept.
    return text.substr(text.find(')') + 1);
  }

  // Both searches share this success callback. The kind travels with the answer because the result
  // screen chooses its title by it and also hands it to the list view.
  AnswerCallback<RelationshipDataRes> Showing(RelationShipListButtonType kind) {
    return Guarded(this, [this, kind](const RelationshipDataRes& answer) {
      OnTransitionFriendListScene(kind, RelationShipModelFactory::CreateModelList(answer.relationshipDataList),
                                  answer.relationshipNum, answer.relationshipMaxNum);
    });
  }

  void OnTransitionFriendListScene(RelationShipListButtonType kind,
                                   std::vector<Model::RelationShip::RelationShipModel> players, int relationshipNum,
                                   int relationshipMaxNum) {
    OnTransitionSceneStart("FriendSearchResult", FriendSearchResultInitialData{kind, std::move(players),
                                                                               relationshipNum, relationshipMaxNum});
  }

  // The text for the three share buttons: label, own player ID, invitation and account page, in
  // that order. The own user must be loaded by then, since the ID is read from it at the moment of
  // the press.
  static std::string ShareText() {
    return LocalizationManager::LocalizeScript("プレイヤーID：") +
           std::to_string(UserModelRepository::GetOwn()->playerId) +
           LocalizationManager::LocalizeScript("　一緒にモノガタリを歩こう！") +
           Korvo::Deployment::Current().socialAccountPage;
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(FriendPassIssueButton, friendPassIssueButton);
  WIRED(FriendPassRegistButton, friendPassRegistButton);
  WIRED(FriendSearchButton, friendSearchButton);
  WIRED(FriendRecommendButton, friendRecommendButton);
  WIRED(LineButton, lineButton);
  WIRED(TwitterButton, twitterButton);
  WIRED(FaceBookButton, facebookButton);
};
SCENE("FriendAdd", FriendAddController);

}  // namespace Varek::Controller::RelationShip
