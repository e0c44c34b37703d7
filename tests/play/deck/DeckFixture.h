#pragma once
#include <gmock/gmock.h>

#include "framework/common/KorvoCoroutine.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/net/deck/DeckApi.h"
#include "standin/card/Decks.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace Varek::Net::Http::Deck;

// A new player's main set is the deck 1: five weapons for the job 1, four protectors and a nightmare.
struct DeckFixture : PlayFixture {
  // The masters of some of their cards. The crossbow has a limit-break skill, and the fiddle is for the rear.
  static constexpr int fiddle = 102, knife = 109, clapper = 112, crossbow = 114, spear = 115, hood = 201;

  // What a load or a call gives.
  template <class Work>
  auto Await(Work work) {
    std::optional<decltype(Given(work))> result;
    const auto task = [&]() -> Routine { result = co_await work; };
    const auto running = KorvoCoroutine::Process(task());
    WaitUntil("the end of the task", [&] { return !running.IsRunning(); });
    return result.value();
  }
  // The id of the player's best or worst card of this master.
  int Owned(int cardMstId, bool isBest = true) {
    std::map<int, int> byLevel;
    OnServer([&](Player& ann) {
      for (const auto& card : Standin::CardsOf(ann))
        if (card.cardMstId == cardMstId) byLevel[card.level] = card.cardDataId;
    });
    return isBest ? byLevel.rbegin()->second : byLevel.begin()->second;
  }
  Standin::StoredDeck Stored(int deckDataId) {
    Standin::StoredDeck deck;
    OnServer([&](Player& ann) { deck = Standin::DeckOf(ann, deckDataId); });
    return deck;
  }

 private:
  template <class T>
  static T Given(const RoutineOf<T>&);
  template <class Res, class Req>
  static Ptr<const Res> Given(const ApiCall<Res, Req>&);
};

}  // namespace Play
