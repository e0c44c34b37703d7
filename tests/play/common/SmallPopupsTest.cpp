/*
 * Opens small popups and helpers one at a time: stamp details, the choice of language, the
 * explanation of a material, and the cursors that guide a player through a mission. Result fetches
 * data or carries out a call, the current screen opens the popup, and its words or state are then
 * compared. The stamp sequence is tested without a popup, through its repository.
 */
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/config/chat/ChatStampSettingConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/extra_mission/ExtraMissionModel.h"
#include "game/view/common/ExtraMissionNavigationView.h"
#include "game/view/common/language/LanguageSelectPopup.h"
#include "game/view/common/popup/ChatStampDetailPopupView.h"
#include "game/view/option/ChangeLanguagePopupView.h"
#include "tests/play/CallsFixture.h"

namespace Play {

struct SmallPopups : CallsFixture {
  SmallPopups() { frameLength = 0.1; }

  void ShowDetail(const ChatStampModel& stamp) {
    // The picture is loaded first because the popup is handed a finished sprite along with the
    // stamp.
    const auto picture = Result(ChatAssetLoader::LoadStampSprite(stamp.chatStampMstModel));
    EXPECT_TRUE(picture);
    BaseController::Instance()->OnShowPopup(ChatStampSettingConfig::ChatStampDetailPopupName,
                                            ChatStampDetailPopupView::InitialData{stamp, picture});
    Pass(0.6);
    Shot("stamp");
  }
};

TEST_F(SmallPopups, AStampSaysHowItIsToBeHad) {
  Start();
  const auto stamps = Result(ChatStampRepository::GetChatStampModelList()).value().list;
  // The test needs a first stamp the player has and a last one the player lacks; other test data
  // would make the texts below meaningless.
  EXPECT_TRUE(stamps.front().chatStampDataListModel && !stamps.back().chatStampDataListModel);
  ShowDetail(stamps.front());
  SeeText("detailValueText", "Everybody has it.");
  Tap("closeButton");
  // Works on a copy of the record, so the stamp in the list stays as it was. With isAnytime at 0
  // and no player data, the popup has to name the event and its dates.
  auto ofAnEvent = *stamps.at(4).chatStampMstModel;
  ofAnEvent.isAnytime = 0;
  ShowDetail({ChatStampMstModel(std::make_shared<const Data::Mst::ChatStampMstRecord>(ofAnEvent)), {}});
  SeeText("detailValueText",
          "From the Wandering Market\nAvailable from 2019/12/31 to 2099/12/31");  // in the device's zone
  Tap("closeButton");
  ShowDetail(stamps.at(stamps.size() - 2));  // its time is over
  SeeText("detailValueText", "This stamp isn't available right now.");
}

TEST_F(SmallPopups, TheSequenceOfStampsFollowsTheServerAndAFailedFetchEnds) {
  Start();
  EXPECT_TRUE(Result(ChatStampSettingApi::SequenceChatStampData({{3, 0, 1}})).success);
  // The server refuses this sequence, so the one accepted before, 3, 0, 1, must remain.
  EXPECT_FALSE(Result(ChatStampSettingApi::SequenceChatStampData({{6}})).success);
  // Fetches successfully once, so that the failing fetch below has something it could spoil.
  EXPECT_FALSE(Result(ChatStampRepository::GetChatStampModelList()).value().banData);
  server.faults.Add({.path = ChatStampSettingApi::GetChatStampDataListUrl, .errorCode = 10'001});
  // A failed fetch must come back with an empty result instead of never finishing.
  EXPECT_FALSE(Result(ChatStampRepository::GetChatStampModelList([](const auto&) {})));
  std::vector<int> ids;
  for (const auto& place : SequenceChatStampDataRepository::GetAll()) ids.push_back(place->chatStampMstId);
  // The order counts as well: neither the refused sequence nor the failed fetch may have changed
  // it.
  EXPECT_THAT(ids, testing::ElementsAre(3, 0, 1));
}

TEST_F(SmallPopups, TheLanguagesOpenWithThePresentOneChosen) {
  Start();
  const auto screen = BaseController::Instance();
  screen->GetObject().AddComponent<ChangeLanguageEventHandler>();
  // In the first round OK is tapped without choosing, so EN has to be the language already marked.
  // Cancelling at the end keeps it the present one for the second round.
  for (const auto language : {LanguageType::EN, LanguageType::DE}) {
    screen->OnShowPopup(LanguageSelectPopup::PopupName);
    if (language == LanguageType::DE) Tap("languageButtons#2");
    Tap("okButton");
    SeePopup("ChangeLanguagePopup");
    EXPECT_EQ(screen->GetCurrentPopupView<ChangeLanguagePopupView>()->Language(), language);
    Tap("cancelButton");
  }
}

TEST_F(SmallPopups, AMaterialExplainsItselfInAPopupAndAWeaponDoesNot) {
  Start("QuestMenu");
  const auto cards = Model::Card::CardMstModelRepository::GetAll();
  // Presses the first card that fits the condition; the card data must hold one, since the search
  // result is used unchecked.
  const auto press = [&](auto isOfKind) {
    BaseController::Instance()->OnPressCard((*std::ranges::find_if(cards, isOfKind))->cardMstId, 0, {});
  };
  press([](const auto& card) { return card.IsMaterial(); });
  SeePopup("CommonObjectDetailPopup");
  Pass(1);
  PressBack();
  press([](const auto& card) { return card.IsWeapon(); });
  // Gives a popup time to open, so that its absence means something.
  Pass(1);
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
}

TEST_F(SmallPopups, CursorsShowInTheirOrderAndAStepBackEndsTheWay) {
  Start("QuestMenu");
  // Adds one more cursor to the page and returns its object; the cursors made before stay, so each
  // call can also change those.
  const auto add = [&](ExtraMissionNavigationView::InitialData step) {
    const auto view = SceneObject::Create("cursor", BaseController::Instance()->pageParts.Get())
                          ->AddComponent<ExtraMissionNavigationView>();
    view->Initialize(step);
    Pass(0.3);
    return view->ExtraMissionNaviCursor();
  };
  // The cursors compare themselves with the mission in progress, so it has to be set before the
  // first is made.
  ExtraMissionModel(1, 1, {}).SetProgressingExtraMissionMstModel();
  EXPECT_FALSE(add({1, 1, true, 1})->IsActive());   // belongs to the home screen
  EXPECT_FALSE(add({1, 3, false, 1})->IsActive());  // to another feature
  // Steps 1 and 2 come in rising order, and both stay visible.
  const auto first = add({1, 1, false, 1}), second = add({1, 1, false, 2});
  EXPECT_TRUE(first->IsActive() && second->IsActive());
  // Step 1 after step 2 is a step back: the new cursor stays hidden and the two before it
  // disappear.
  const auto earlier = add({1, 1, false, 1});
  EXPECT_FALSE(earlier->IsActive() || first->IsActive() || second->IsActive());
}

}  // namespace Play
