/*
 * Gives buttons that carry a deck and pass it to one handler method when pressed. The method is a
 * template argument, so the concrete buttons differ in nothing but the call they make.
 */
#pragma once
#include "game/event_handler/quest_out_battle/QuestStandByEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::QuestOutBattle {

// A button that tells the stand-by which deck is meant.
template <void (IQuestUnitStandByEventHandller::*Operation)(Ptr<Model::Deck::DeckModel>)>
class QuestDeckButton : public BaseButton<IQuestUnitStandByEventHandller> {
 public:
  void SetDeckModel(Ptr<Model::Deck::DeckModel> value) { deckModel = std::move(value); }

 private:
  // Passes on whatever SetDeckModel stored last, which may be null: QuestFixSelectDeckView sets
  // nullptr for a prescribed deck.
  void Execute(IQuestUnitStandByEventHandller& controller) override { (controller.*Operation)(deckModel); }

  Ptr<Model::Deck::DeckModel> deckModel;
};

class QuestDeckDetailButton : public QuestDeckButton<&IQuestUnitStandByEventHandller::OnClickDeckDetailButton> {};
class QuestDeckEditButton : public QuestDeckButton<&IQuestUnitStandByEventHandller::OnClickDeckEditButton> {};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestDeckEditButton;
}  // namespace Varek
