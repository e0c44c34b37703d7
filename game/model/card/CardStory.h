#pragma once
#include "game/model/card/CardModel.h"
#include "game/model/card/CardSideMstModels.h"
#include "game/model/collection/CollectionDataModel.h"

namespace Varek::Model::Card {

// The story of a card, and how much of it is told. Each form of a card has two steps: the odd one opens with that form,
// the even one at its highest level before any limit break.
class CardStory {
 public:
  struct SequencedCardStoryMstModel {
    CardStoryMstModel cardStoryMst;
    int evolutionLevel{};
  };

  CardStory() = default;
  CardStory(std::vector<CardStoryMstModel> cardStoryMstItr, const CardModel& storyCardModel, int storyCardLevel);
  static CardStory Of(const CardModel& card, int level);
  // As far as the highest form in the collection has come.
  static CardStory OfCollection(const CardModel& card, const std::vector<CollectionDataModel>& collectionDataItr);

  bool HasSteps() const { return !sequencedStoryMstItr.empty(); }
  int LastOpenStep() const;  // 0 when none is open
  std::string OpenText() const;
  // The place of the step that opens next, from 1 on; none when there is nothing to promise.
  std::optional<int> NextNumber() const;
  std::string GetCondition() const;  // what opens it

 private:
  bool IsOpen(const SequencedCardStoryMstModel& step) const;
  bool GoesOnAfterEvolution() const;

  std::vector<SequencedCardStoryMstModel> sequencedStoryMstItr;
  int evolutionLevel{}, originalMaxLevel{};
  bool isAtMaxLevel{};
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardStory;
}
