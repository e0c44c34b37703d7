/*
 * Tests what the quest screens have in common: stamina recovery, boosts, shared popups and the
 * choice of the scene that comes next. SharedLayerScreen notes each scene it is asked to move to
 * and refuses to go, so SeeMoveTo can check the destination without that scene being loaded. Have
 * and Give set stamina, crystals and items on the server and are called before the screen starts,
 * so that it loads them. Open starts the screen and waits for its boosts; after that the tests tap
 * its buttons, show popups on it or call the static helpers of Extension.
 */
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/data/story/StoryConfigValue.h"
#include "game/event_handler/quest_out_battle/QuestResultInitialData.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/view/quest_out_battle/QuestBossViews.h"
#include "game/view/quest_out_battle/SkipTicketConfirmPopupView.h"
#include "game/view/quest_out_battle/WeaponSpecialEffectViews.h"
#include "game/view/quest_out_battle/party/CombatRefinementPopup.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Extension = QuestOutBattleControllerExtension;
using Define = QuestOutBattleDefine;

constexpr int freeTicket = 901, paidTicket = 902;
// Area 14 is the hard level of area 4. The chosen level is stored once for both, under the group.
constexpr int eventArea = 4, hardEventArea = 14, eventGroup = 6;

// A quest screen that has nothing but what all of them share. It notes the moves that are asked of it, and stays.
class SharedLayerScreen : public BaseQuestOutBattleController,
                          public ISkipTicketConfirmEventHandler,
                          public ICombatRefineOkButtonEventHandler {
 public:
  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED(Button, shortButton);
  // Empty as long as no move has been asked for.
  std::string target;
  BaseInitialData targetData;
  std::pair<int, int> skipped;

  void OnStart() override {
    InitializeQuestHeader();
    shortButton->GetObject().GetTransform().SetAnchoredPosition({0, -400});
    shortButton->onClick.Add([this] { ShowApConfirmPopup(); });
  }
  // Hands on to the overload that takes a name, so a move is noted whichever way it was asked for.
  void OnTransitionSceneStart(SceneType scene, LoadMode) override {
    OnTransitionSceneStart(std::string(NameOf(scene)), BaseInitialData(), {}, 0);
  }
  void OnTransitionSceneStart(const std::string& scene, const BaseInitialData& data, Callback<>, float) override {
    target = scene;
    targetData = data;
    // The move is turned down once it is noted, so this screen stays for the rest of the test.
    RefuseTransition();
  }
  void OnClickSkipTicketConfirmButton() override {}
  void OnUseSkipTicket(int ticketItemMstId, int amount) override { skipped = {ticketItemMstId, amount}; }
  void OnCombatRefineValueChanged() override {}
  void OnCombatRefineOkButtonClicked() override { OnHidePopup(GetCurrentPopupView()); }
};
SCENE("SharedLayer", SharedLayerScreen);

struct QuestLayer : PlayFixture {
  void Open() {
    Start("SharedLayer");
    screen = BaseController::GetController<SharedLayerScreen>("SharedLayer");
    SeeThatPlayerCanGoOn();
    // The request being there says only that the boosts were asked for; the second after it gives
    // the answer time to show.
    WaitUntil("the boosts are known", [&] { return !server.requests.All("*get_boost_item").empty(); });
    Pass(1);
  }
  void SeeMoveTo(const std::string& scene) {
    WaitUntil("a move to " + scene, [&] { return !screen->target.empty(); });
    // Emptied as it is read, so a later wait can't be met by this move.
    EXPECT_EQ(std::exchange(screen->target, {}), scene);
  }
  void Have(int stamina, int gems) {
    OnServer([&](Player& ann) {
      Standin::StaminaOf(ann) = stamina;
      // ChangeGems takes a difference: to have 500 with 120 at hand it gets 380.
      Standin::ChangeGems(ann, gems - Standin::GemsOf(ann).Total(), "Test");
    });
  }
  // Brings the number held to num rather than adding to it: for 25 with 3 held, 22 are given.
  void Give(int itemMstId, int num) {
    OnServer([&](Player& ann) {
      Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), itemMstId, num - Standin::CountOf(ann, itemMstId));
    });
  }
  void RecoverStamina() {
    Tap("shortButton");
    Tap("coinButton");
    Tap("okButton");
  }

  Ref<SharedLayerScreen> screen;
};

TEST_F(QuestLayer, CrystalsBringStaminaBack) {
  Have(1, 500);
  Open();
  const std::string before = TextOf("staminaValueText");
  RecoverStamina();
  SeeWords("Your AP has been restored.");
  Tap("okBtn");
  EXPECT_NE(TextOf("staminaValueText"), before);
  EXPECT_LT(UserModel::Coin(), 500);
  OnServer([](Player& ann) {
    EXPECT_EQ(UserModel::Coin(), Standin::GemsOf(ann).Total());
    EXPECT_EQ(UserModelRepository::GetOwn()->Stamina(), Standin::StaminaOf(ann));
  });
}

TEST_F(QuestLayer, TooFewCrystalsLeadToTheShop) {
  Have(1, 0);
  Open();
  RecoverStamina();
  SeeMoveTo("ItemShopTop");
  // The device sees by itself that the crystals don't suffice and sends nothing.
  EXPECT_TRUE(server.requests.All("*set_stamina_recover").empty());
}

TEST_F(QuestLayer, NoFailureOfARecoveryHoldsThePlayer) {
  Have(1, 500);
  FailEachCall([&] {
    Start("SharedLayer");
    RecoverStamina();
    Tap("okBtn");
  });
}

TEST_F(QuestLayer, ABoostCountsDownAndRunsOut) {
  Open();
  Tap("useItemButton");
  Tap("scrollViewParent/content#1/SelectButton");
  Tap("useButton");
  SeeText("questBoostx2Button/goldBoost", "--:--");
  Pass(5);
  // 30 minutes less the 5 seconds and the taps before leave 29:5x, with the last digit left open.
  EXPECT_TRUE(TextOf("questBoostx2Button/expBoost").starts_with("29:5"));
  // Skips 1770 of the 1795 seconds left, in 354 frames of 5 instead of 17,700 of 0.1. About 25
  // seconds remain, and the clock is then set back by 2: the boost must still end.
  frameLength = 5;
  Pass(30 * 60 - 30);
  frameLength = 0.1;
  Korvo::ServerTime::SetNow(Korvo::ServerTime::Now().AddSeconds(-2));  // as another call's answer has it
  See("useItemButton");
}

TEST_F(QuestLayer, TicketsOfOneKindAreCountedAsFarAsTheStaminaGoes) {
  Have(40, 0);
  Give(freeTicket, 25);
  Give(paidTicket, 2);
  Open();
  const auto tickets = Extension::GetSkipTicketItemMstData();
  SkipTicketConfirmPopupView::InitialData data{UserModelRepository::GetOwn(),
                                               Extension::GetItemDataModel(tickets),
                                               tickets,
                                               12,
                                               QuestStageStatueType::Clear,
                                               true};
  screen->OnShowPopup(SkipTicketConfirmPopupView::PopupName, data);
  SeeWords("missions are not complete");
  EXPECT_FALSE(CanTap("freeTicketUI/plusButton"));
  Tap("cancelButton");

  data.stageStatus = QuestStageStatueType::Complete;
  screen->OnShowPopup(SkipTicketConfirmPopupView::PopupName, data);
  // One kind at a time: a chosen paid ticket locks the free ones until it is taken back, and with
  // none chosen useButton stays off.
  Tap("paidTicketUI/plusButton");
  EXPECT_FALSE(CanTap("freeTicketUI/allButton"));
  Tap("paidTicketUI/minusButton");
  EXPECT_FALSE(CanTap("useButton"));
  Tap("freeTicketUI/allButton");
  // At 12 each, 40 stamina pays for three tickets, although 25 are held: 40 - 36 = 4, and a fourth
  // would need 48.
  SeeText("resultNumText", "4");
  EXPECT_FALSE(CanTap("freeTicketUI/plusButton"));
  Tap("useButton");
  EXPECT_EQ(screen->skipped, std::pair(freeTicket, 3));
  // This screen just notes the skip and leaves the popup open, so it has to be closed by hand.
  Tap("cancelButton");

  Korvo::ServerTime::SetNow(DateTime(2029, 2, 1));
  screen->OnShowPopup(SkipTicketConfirmPopupView::PopupName, data);
  Tap("paidTicketUI/plusButton");  // these never expire
}

TEST_F(QuestLayer, BossAndBonusWeaponsAreExplained) {
  Open();
  const int bossId = QuestStageMstModelRepository::GetByQuestStageMstId(1)->questBossEnemyMstId;
  const auto boss = Model::QuestBattle::QuestEnemyMstModelRepository::GetByQuestEnemyMstId(bossId);
  screen->OnShowPopup(Define::popupNameAsQuestStageBossEnemyPopup, QuestStageBossEnemyConfirmPopup::InitialData{boss});
  SeeWords(boss->name);
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(QuestStageBossEnemyConfirmPopup::GetRankString(9), "★★★★★");
  Tap("closeButton");

  const auto bonus = [](int cardUniqueId, int type, float first) {
    return QuestUnitCardBonusRewardModel{
        {}, cardUniqueId, type, 101, first, 20, "Nobody haggles with a crossbow.", "This weapon", "Tokens"};
  };
  // The lambda is gone before its coroutine ends, so it captures nothing: screen and data are
  // parameters, which live on in the coroutine itself.
  screen->StartTask([](Ref<SharedLayerScreen> screen, WeaponSpecialEffectPopupView::InitData data) -> Routine {
    data.deckModel = co_await DeckModelRepository::GetDeckModel(1);
    screen->OnShowPopup(Define::popupNameWeaponSpecialEffectPopup, data);
  }(screen, {{bonus(113, 2, 1.5f), bonus(101, 1, 10), bonus(-1, 1, 1)}, screen->GetCardMst()}));
  SeePopup(Define::popupNameWeaponSpecialEffectPopup);
  SeeThatPlayerCanGoOn();
  SeeWords("1.5");
  SeeNo("scrollViewParent/content#0/blackForegroundMask");
  SeeText("scrollViewParent/content#2/blackForegroundText", "You don't have it");
  // Both texts are brought into world space, so that rectangles with different parents can be
  // compared.
  const auto areaOf = [this](const std::string& text) {
    const Transform& place = ObjectAt("scrollViewParent/content#2/" + text)->GetTransform();
    return place.World().Bounds(place.LocalRect());
  };
  EXPECT_FALSE(areaOf("effectTitleText").Overlaps(areaOf("blackForegroundText")));
  Tap("closeButton");
}

TEST_F(QuestLayer, TheJoinFilterIsStoredByOkAloneAndWithoutEndedEvents) {
  Open();
  const auto stored = [] { return CombatRefinementConfigValue::GetConfigValue().questAreaMstIdDic; };
  CombatRefinementConfigValue::SetConfigValue({.questAreaMstIdDic = {{999, true}}});
  // Cancel comes first: the check at the top of the second round shows that it stored nothing.
  for (const std::string button : {"cancelButton", "combatRefineOkButton"}) {
    EXPECT_FALSE(stored().contains(eventArea));
    screen->OnShowPopup(Define::popupNameCombatRefinementPopup);
    Tap("parent/content#0/eventToggle");
    Tap(button);
  }
  // The other events are off, not unknown: the list would show those, and the popup would switch them on.
  auto expected = stored();
  EXPECT_GT(expected.size(), 2);
  // The one toggle covers both levels of the event, so areas 4 and 14 are on and the rest off. An
  // ended area 999 still switched on would differ from this.
  for (auto& [area, isOn] : expected) isOn = area == eventArea || area == hardEventArea;
  EXPECT_EQ(stored(), expected);

  screen->OnShowPopup(Define::popupNameCombatRefinementPopup);
  Tap("combatRefineOkButton");
  EXPECT_EQ(stored(), expected);

  screen->OnShowPopup(Define::popupNameCombatRefinementPopup);
  Tap("resetButton");
  Tap("combatRefineOkButton");
  EXPECT_FALSE(CombatRefinementConfigValue::IsRefine());
}

TEST_F(QuestLayer, AnErrorLeadsToTheMenu) {
  Open();
  screen->StartTask([]() -> Routine { co_await Extension::InitializeStageDataModel(99'999); }());
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeMoveTo("QuestMenu");
}

TEST_F(QuestLayer, AHardEventThatIsNotEarnedFallsBackToNormal) {
  Open();
  // Hard is stored although it isn't earned, so area 4 leads to 14 at first. The answer about what
  // can be played is 4, and the stored level goes back with it: even 14 then leads to 4.
  QuestUserStoredEventMapDataModelRepository::Upsert(eventGroup, QuestLevelType::Hard);
  EXPECT_EQ(Extension::GetQuestAreaMstIdConsideringLocalData(eventArea), hardEventArea);
  EXPECT_EQ(Extension::GetQuestAreaMstIdConsideringLocalData(1), 1);
  std::optional<int> area;
  KorvoCoroutine::Process(Extension::AdjustPlayableAreaIdSequence(eventArea),
                          [&](std::optional<int> id) { area = id; });
  WaitUntil("the answer", [&] { return area.has_value(); });
  EXPECT_EQ(area, eventArea);
  EXPECT_EQ(Extension::GetQuestAreaMstIdConsideringLocalData(hardEventArea), eventArea);
}

TEST_F(QuestLayer, TheWayBackNeverLeadsIntoABattle) {
  Open();
  // Writes to the same target as a real move, so SeeMoveTo can tell both outcomes apart. A battle
  // or a result behind the menu is replaced by QuestAreaMenu; QuestMenu is simply gone back to.
  const Callback<> goBack = [&] { screen->target = "back"; };
  for (const auto& [behind, expected] : {std::pair{"QuestResult", "QuestAreaMenu"},
                                         {"PigQuestBattleController", "QuestAreaMenu"},
                                         {"QuestMenu", "back"}}) {
    Extension::BackSceneFromStageMenu(behind, QuestMapType::Normal, goBack);
    SeeMoveTo(expected);
  }
  // One joined raid used to send all later results to the raid's stage list.
  QuestUserStoredDataModelRepository::SetIsGve(true);
  // Opening a battle of one's own has to clear the mark left by the raid.
  Extension::TransitionToQuestUnitStandBySceneAsCreateBattle(1, false);
  EXPECT_FALSE(screen->SelectedData().isGve);
}

TEST_F(QuestLayer, AJoinedBattleEndsInItsResultWithoutAStory) {
  Open();
  Extension::Of(*screen)->TransitionFromQuestBattle(QuestStartType::JoinBattle,
                                                    {.questStageMstId = 1, .questDataId = 7});
  SeeMoveTo("QuestResult");
  // The id goes two ways, with the move and into the stored selection, and both must hold it.
  EXPECT_EQ(screen->targetData.As<QuestResultInitialData>()->questDataId, 7);
  EXPECT_EQ(screen->SelectedData().lastResultQuestDataId, 7);
}

TEST_F(QuestLayer, ABranchCountsOnlyOnceItIsConfirmed) {
  Open();
  StoredValueBase::SetValue(Data::Story::StoryConfigValue{
      .bifurcationQuestStageInfo = {.questStageMstId = 3,
                                    .bifurcationScenarioIndexList = {31, 32},
                                    .questionPopupList = {{"Which?"}, {"Really B?"}, {"Really A?"}}}});
  int story = 0;
  KorvoCoroutine::Process(Extension::BifurcationStoryChoice(3, true),
                          [&](Extension::StoryChoice choice) { story = choice.nextStoryIndex; });
  // Traced: A is picked and taken back at the question, then B is picked and confirmed with
  // redButtonB. Only this last tap gives a story, 32, the second index; each check before a tap
  // still finds 0.
  for (const char* button : {"buttonA", "buttonA", "buttonB", "redButtonB"}) {
    EXPECT_EQ(story, 0);
    Tap(button);
  }
  EXPECT_EQ(story, 32);
}

}  // namespace
}  // namespace Play
