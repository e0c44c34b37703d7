#include <gtest/gtest.h>

#include "engine/device/DataFolders.h"
#include "game/net/card/CardApi.h"
#include "game/net/deck/DeckApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/card/Decks.h"
#include "standin/card/Growth.h"
#include "standin/player/FirstRun.h"
#include "standin/quest/Quests.h"
#include "standin/relay/Relay.h"
#include "standin/server/Handler.h"
#include "tests/standin/quest/LedBattle.h"

namespace Standin::QuestBattle {
namespace {

using namespace Varek;
using namespace Net::Http::Card;
using namespace Net::Http::Deck;
using namespace Net::Http::MyPage;
using namespace Net::Http::PresentBox;
using namespace Net::Http::Tutorial;

// The sample game as a new player meets it: by the calls that a client makes, with nothing arranged for her.
class NewPlayersWay : public testing::Test {
 protected:
  static constexpr int greatClapper = 112;

  template <class Res, class Req>
  Res Call(const std::string& path, const Req& request) {
    Res answer;
    std::string error;
    EXPECT_TRUE(Engine::Unpack(Handler::Find(path)->Answer(Engine::Pack(request), ann), answer, error)) << error;
    return answer;
  }

  // On automatic play, and without continuing.
  int WinsOfTen(int stageId) {
    int wins = 0;
    for (int seed = 0; seed < 10; seed++) {
      Battle battle = NewBattle(world.Master(), stageId, FighterOf(ann, 0), world.Now(), seed);
      PlayOut(battle, world.Master(), [](const auto&) {});
      wins += battle.Is(QuestBattleResultType::Win);
    }
    return wins;
  }

  // Each has to be open and an easy win, and her stamina has to last.
  void Clear(std::initializer_list<int> stageIds, int fewestWins = 9) {
    for (const int stageId : stageIds) {
      EXPECT_GE(WinsOfTen(stageId), fewestWins) << "stage " << stageId;
      Call<GetResultRes>(QuestOutBattleApi::GetResultUrl, GetResultReq{.questDataId = WinBattle(ann, stageId)});
    }
  }

  void TakePresents() {
    ReceivePresentReq request;
    for (const auto& present :
         Call<GetPresentDataRes>(PresentBoxApi::GetPresentDataUrl, Korvo::BriscEmptyReq{}).presentData)
      request.presentDataId.push_back(present.presentDataId);
    Call<ReceivePresentRes>(PresentBoxApi::GainPresentUrl, request);
  }

  void EquipWhatIsRecommended(bool isSubDeck) {
    UpdateDeckCardDataReq deck = QuestDeckOf(ann);
    DeckRecommendReq wishes{.characterDataId = deck.characterDataId, .isSubDeck = isSubDeck};
    for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) SlotIdsOf(wishes, kind.type) = SlotIdsOf(deck, kind.type);
    const auto cards = Call<DeckRecommendRes>(DeckApi::GetRecommendDeckData.url, wishes);
    for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) SlotIdsOf(deck, kind.type) = SlotIdsOf(cards, kind.type);
    Call<UpdateDeckCardDataRes>(DeckApi::UpdateDeckCardData.url, deck);
  }

  // A weapon at its highest level. What it takes was among her things from the start.
  void Kindle(int cardMstId) {
    const auto& cards = ann.All<CardDataRecord>();
    const CardEvolutionReq request{std::ranges::find(cards, cardMstId, &CardDataRecord::cardMstId)->cardDataId};
    EXPECT_TRUE(Call<CardEvolutionRes>(CardApi::CardEvolutionUrl, request).success);
  }

  bool Wears(int cardMstId) {
    UpdateDeckCardDataReq deck = QuestDeckOf(ann);
    return std::ranges::any_of(SlotIdsOf(deck, DeckSlotType::MainProtector),
                               [&](int id) { return id != 0 && CardOf(ann, id).cardMstId == cardMstId; });
  }

  Relay relay{4, {}};
  World world{Engine::DataFolders::Package() + "/standin/data", "", relay};
  Player& ann = world.FindOrAdd("ann");
};

struct WithHerFirstCharacter : NewPlayersWay, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(Job, WithHerFirstCharacter, testing::Values(1, 2, 3, 5));

TEST_P(WithHerFirstCharacter, HerFirstDeckTakesHerToTheScarecrowKingAndGrowthToTheEnd) {
  SkipFirstRun(ann, FirstRunStep::Character);
  ASSERT_TRUE(Call<SetCharacterRes>(TutorialApi::SetCharacter.url, SetCharacterReq{GetParam()}).success);
  ASSERT_EQ(UserDataOf(ann).currentCharacterMstId, GetParam());
  SkipFirstRun(ann);
  const Fighter beginner = FighterOf(ann, 0);
  TakePresents();
  EXPECT_GT(FighterOf(ann, 0).totalPower, beginner.totalPower);
  Clear({1, 2, 3, 4, 5});
  EXPECT_GE(UserDataOf(ann).level, 3);
  EXPECT_GT(FighterOf(ann, 0).maxHp, beginner.maxHp);

  // One tap isn't enough for the rest of the story: she has to grow.
  const auto winsOfRest = [&] { return WinsOfTen(6) + WinsOfTen(7) + WinsOfTen(8) + WinsOfTen(9); };
  EquipWhatIsRecommended(false);
  EXPECT_LE(winsOfRest(), 15);
  Kindle(greatClapper);
  EquipWhatIsRecommended(false);
  EquipWhatIsRecommended(true);
  EXPECT_GE(winsOfRest(), 26);
}

TEST_F(NewPlayersWay, AfterADefeatTheGuidesAtHomeSayOnceWhatHelps) {
  const auto talk = [&] {
    return Call<GetMyPageInfoRes>(MyPageApi::GetMyPageInfo.url, Korvo::BriscEmptyReq{}).navigatorTalkMstId;
  };
  const int welcome = talk();
  EXPECT_NE(welcome, 0);
  EXPECT_EQ(talk(), 0);
  for (std::set heard{0, welcome}; heard.size() < 4;) {
    Call<QuestBattleInitializeStageRes>("/api/quest_battle/initialize_stage", QuestBattleInitializeStageReq{1});
    EXPECT_EQ(talk(), 0);
    RetireFromBattle(ann);
    EXPECT_TRUE(heard.insert(talk()).second);
    EXPECT_EQ(talk(), 0);
  }
}

// Her ranks let the deck cost more, and the first wins of the fifth and seventh stage bring armour that she lacks.
TEST_F(NewPlayersWay, TheBestThatSheOwnsAtFirstIsNotEnoughWithoutHerRewards) {
  constexpr int stillGreaves = 207, handThatHolds = 208;
  TakePresents();
  EquipWhatIsRecommended(false);
  EXPECT_LE(WinsOfTen(6), 4);

  Clear({1, 2, 3, 4, 5});
  EquipWhatIsRecommended(false);
  EXPECT_TRUE(Wears(stillGreaves));
  Clear({6, 7}, 0);
  EquipWhatIsRecommended(false);
  EXPECT_TRUE(Wears(handThatHolds));
}

}  // namespace
}  // namespace Standin::QuestBattle
