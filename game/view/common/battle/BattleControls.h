#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/view/common/button/BaseButton.h"

// The buttons around the hand that quests and guild battles share.
namespace Varek::View::Common {

// The list that takes turns with the hand, as its two tabs need it.
class IArtListTabs {
 public:
  virtual void ArtListRefresh() = 0;
  virtual void SkillListRefresh() = 0;

 protected:
  ~IArtListTabs() = default;
};

// Asks for automatic play to be switched; toggle shows what came of it.
class BattleAutoButton : public BaseButton<EventHandler::Battle::IBattleEventHandler> {
 public:
  void toggle(std::optional<bool> toggleSwitch = std::nullopt);

 protected:
  explicit BattleAutoButton(bool first = false) : active(first) {}
  void ShowFace(bool isOn);
  void Execute(EventHandler::Battle::IBattleEventHandler& controller) override;

 private:
  WIRED(Image, effectFrame);
  WIRED(Text, caption);
  WIRED_SELF(Image, buttonTarget);
  AUTHORED(std::string, battleAutoButtonOff);
  AUTHORED(std::string, battleAutoButtonOn);
  bool active;  // what a toggle without a value turns to
};

// An art in the list, with its price. A tap asks whether it shall be summoned.
template <auto Operation>
class ConfirmArtButton;
template <class Handler, void (Handler::*Operation)(int, bool, bool, bool)>
class ConfirmArtButton<Operation> : public BaseButton<Handler> {
 public:
  void Init(int id, SpritePtr sprite, const std::string& text) {
    artMstId = id;
    if (sprite) artImage->SetSprite(std::move(sprite));
    artButtonText->SetText(text);
  }
  void SetArtButton(bool nowOnSummon, bool ownSummoned, bool sameKindSummoned) {
    isNowOnSummon = nowOnSummon;
    isOwnSummoned = ownSummoned;
    isSameKindSummoned = sameKindSummoned;
    blackMask->GetObject().SetActive(isNowOnSummon || isOwnSummoned || isSameKindSummoned);
    selfUsed->GetObject().SetActive(isSameKindSummoned);
  }
  void Close() { artButtonSelected->GetObject().SetActive(false); }
  int ArtMstId() const { return artMstId; }

 private:
  WIRED(Image, artImage);
  WIRED(Text, artButtonText);
  WIRED(Image, blackMask);
  WIRED(Text, selfUsed);
  WIRED(Image, artButtonSelected);
  int artMstId{};
  bool isNowOnSummon{}, isOwnSummoned{}, isSameKindSummoned{};

  void Execute(Handler& controller) override {
    artButtonSelected->GetObject().SetActive(true);
    (controller.*Operation)(artMstId, isSameKindSummoned, isNowOnSummon, isOwnSummoned);
  }
};

}  // namespace Varek::View::Common
