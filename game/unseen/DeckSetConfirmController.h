// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/unseen/DeckSetConfirmParts.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/deck/DeckButtons.h"
#include "game/view/deck/detail/DeckSetCardParts.h"
#include "game/view/deck/status/DeckStatus.h"

namespace Varek::Controller::Deck {

// All that the screen shows of a deck; none of it is there until that has been loaded.
class DeckSetConfirmPage : public Component {
 public:
  WIRED(Text, titleText);
  WIRED(DeckSetConfirmParts, deckSetConfirmParts);
  WIRED(DeckStatus, deckStatus);
  WIRED(DeckSetCardParts, deckSetCardParts);
  WIRED(TransitionSceneButton, editButton);
};

struct DeckSetConfirmInitialData {
  int deckDataId{};
};

// A stored deck to look at, which the player may make the one for guild battles.
class DeckSetConfirmController : public BaseController, public IDeckGvgSetEventHandler {
 public:
  using InitialData = DeckSetConfirmInitialData;
  using BaseController::OnTransitionSceneStart;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;
  void OnSet(int) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  Routine Load();
  Routine Set();

  WIRED(DeckSetConfirmPage, page);
  WIRED(TransitionSceneBackButton, backButton);
  int deckDataId{};
  Ptr<DeckModel> deckModel;
};

}  // namespace Varek::Controller::Deck

namespace Varek {
using Controller::Deck::DeckSetConfirmController;
using Controller::Deck::DeckSetConfirmInitialData;
}  // namespace Varek
