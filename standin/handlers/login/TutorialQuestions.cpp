/*
 * Answers small questions about the first run from the player's main deck and the master tables,
 * and takes two requests that write: one for the favourite member and one that sets the first
 * run's step. None of these handlers looks at the step the player is on, so they can be called at
 * any time and in any order. Both card questions draw on WeaponsOf and so agree with each other.
 */
#include "game/net/tutorial/TutorialApi.h"
#include "game/net/tutorial/TutorialStoryApi.h"
#include "standin/card/Decks.h"
#include "standin/player/FirstRun.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"

// What the first run's own screens know by themselves, and developers may ask by hand.
namespace Standin {

using namespace Varek::Net::Http::Tutorial;
using Korvo::BriscEmptyReq;
using Varek::Data::Mst::TutorialStoryMstRecord;

// Reads the deck afresh and makes one entry for each main weapon slot, in slot order. A deck
// without such slots gives an empty list, which callers must allow for.
static std::vector<GetTutorialCardInfoRes> WeaponsOf(Player& player) {
  std::vector<GetTutorialCardInfoRes> cards;
  for (const auto& slot : ReadDeck(player, MainDeckOf(player).deckDataId).SlotsOf(DeckSlotType::MainWeapon))
    cards.push_back({slot.card.cardMstId});
  return cards;
}

static const Handler cardInfo(TutorialApi::GetTutorialCardInfo.url, [](const GetTutorialCardInfoReq&, Player& player) {
  // front() on an empty vector is undefined, so a deck without main weapons is answered with a
  // default record.
  const auto cards = WeaponsOf(player);
  return cards.empty() ? GetTutorialCardInfoRes() : cards.front();
});

static const Handler questInfo(TutorialApi::GetTutorialQuestInfo.url, [](const BriscEmptyReq&, Player& player) {
  return GetTutorialQuestInfoRes{WeaponsOf(player)};
});

// The first stage is the first run's battle.
static const Handler resultInfo(TutorialApi::GetTutorialQuestResultInfo.url, [](const BriscEmptyReq&, Player& player) {
  // at() throws on an empty table, where plain indexing would read past its end.
  const auto& stage = player.world.Master().All<QuestStageMstRecord>().at(0);
  // The stage has one experience value for this purpose, and it is shown for the player and for
  // the job alike.
  return GetTutorialQuestResultInfoRes{.exp = stage.exp, .jobExp = stage.exp, .money = stage.money};
});

static const Handler stories(TutorialStoryApi::GetTutorialStoryMstListUrl,
                             [](const GetTutorialStoryMstListReq& request, Player& player) {
                               // A line must match in both type and object. If none does, the list
                               // stays empty and the request still succeeds; matches keep the
                               // order of the table.
                               GetTutorialStoryMstListRes answer;
                               for (const auto& line : player.world.Master().All<TutorialStoryMstRecord>())
                                 if (line.type == request.type && line.objectId == request.objectId)
                                   answer.tutorialStoryMstList.push_back(line);
                               return answer;
                             });

static const Handler favorite(TutorialApi::SetFavoriteMember.url,
                              [](const SetFavoriteMemberReq& request, Player& player) {
                                // UserDataOf returns a reference, so this changes the stored
                                // record, and the copy made for the answer below already has the
                                // new favourite.
                                UserDataOf(player).favoriteKavriMember1 = request.kavriMemberMstId;
                                SetFavoriteMemberRes answer;
                                answer.success = true;
                                answer.userData = UserDataOf(player);
                                return answer;
                              });

static const Handler beginAgain(TutorialApi::DebugInitData.url, [](const BriscEmptyReq&, Player& player) {
  // Documents is the step that the handler for the legal documents requires. UserDataOf calls the
  // same function without a step for new players who count as having played the first run.
  SkipFirstRun(player, FirstRunStep::Documents);
  return DebugInitDataRes{.success = true};
});

}  // namespace Standin
