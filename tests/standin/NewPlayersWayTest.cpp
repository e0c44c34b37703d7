#include <gtest/gtest.h>

#include "engine/device/DataFolders.h"
#include "game/net/deck/DeckApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/Decks.h"
#include "standin/FirstRun.h"
#include "standin/Growth.h"
#include "standin/Handler.h"
#include "standin/Quests.h"
#include "standin/Relay.h"
#include "tests/standin/LedBattle.h"

namespace Standin::QuestBattle {
namespace {

using namespace Varek;
using namespace Net::Http::Deck;
using namespace Net::Http::PresentBox;
using namespace Net::Http::Tutorial;

// The sample game as a new player meets it: by the calls that a client makes, with nothing arranged for her.
class NewPlayersWay : public testing::Test {
 protected:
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

TEST_P(WithHerFirstCharacter, HerFirstDeckTakesHerToTheScarecrowKingAndABetterOneToTheEnd) {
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

  EXPECT_LE(WinsOfTen(6), 3);
  EXPECT_LE(WinsOfTen(9), 2);
  EquipWhatIsRecommended(false);
  Clear({6}, 7);
  Clear({7, 8});

  EquipWhatIsRecommended(true);
  EXPECT_GE(WinsOfTen(9), 6);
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
  Clear({6, 7});
  EquipWhatIsRecommended(false);
  EXPECT_TRUE(Wears(handThatHolds));
}

}  // namespace
}  // namespace Standin::QuestBattle
