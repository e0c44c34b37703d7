/*
 * Works out which steps of a card's story are open and what opens the next one. The constructor
 * sorts the rows by step and gives each a form; IsOpen then sets that form and the step number
 * against the form and level of the card. Text, last step and next number all go through IsOpen,
 * so a change there reaches the three of them.
 */
#include "game/model/card/CardStory.h"

#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardModelRepository.h"

namespace Varek::Model::Card {

constexpr int stepsOfAForm = 2, mostPromisedSteps = 4;

// isAtMaxLevel is computed from the member originalMaxLevel, which must therefore stay declared
// before it in the class.
CardStory::CardStory(std::vector<CardStoryMstModel> cardStoryMstItr, const CardModel& storyCardModel,
                     int storyCardLevel)
    : evolutionLevel(storyCardModel.EvolutionLevel()),
      originalMaxLevel(storyCardModel.OriginalMaxLevel()),
      isAtMaxLevel(storyCardLevel >= originalMaxLevel) {
  // The form follows from the position after sorting, not from the step number: places 0 and 1 go
  // to form 0, places 2 and 3 to form 1.
  std::ranges::stable_sort(cardStoryMstItr, {}, [](const auto& row) { return row->step; });
  for (int place = 0; auto& row : cardStoryMstItr)
    sequencedStoryMstItr.push_back({std::move(row), place++ / stepsOfAForm});
}

CardStory CardStory::Of(const CardModel& card, int level) {
  return {CardStoryMstModelRepository::GetItrByCardUniqueId(card.CardUniqueId()), card, level};
}

CardStory CardStory::OfCollection(const CardModel& card, const std::vector<CollectionDataModel>& collectionDataItr) {
  const auto forms = CardMstModelRepository::GetItrByUniqueID(card.CardUniqueId());
  CardMstModel highest;
  int level = 1;
  for (const auto& entry : collectionDataItr) {
    const auto form = std::ranges::find(forms, entry.ObjectId(), [](const auto& each) { return each->cardMstId; });
    if (form == forms.end()) continue;
    // A higher form brings its own level, even a lower one; entries of the same form keep the
    // greatest.
    if (!highest || (*form)->evolutionLevel > highest->evolutionLevel) {
      highest = *form;
      level = entry.ObjectMaxLv();
    } else if ((*form)->evolutionLevel == highest->evolutionLevel) {
      level = std::max(level, entry.ObjectMaxLv());
    }
  }
  // When the collection holds no form of the card, the card passed in is used at level 1.
  return Of(highest ? *CardModelRepository::MakeCardModel(highest->cardMstId) : card, level);
}

bool CardStory::IsOpen(const SequencedCardStoryMstModel& step) const {
  if (step.evolutionLevel != evolutionLevel) return step.evolutionLevel < evolutionLevel;
  return isAtMaxLevel || step.cardStoryMst->step % 2 != 0;
}

bool CardStory::GoesOnAfterEvolution() const {
  // Sorting has put the highest form last, so the back alone decides.
  return HasSteps() && sequencedStoryMstItr.back().evolutionLevel > evolutionLevel;
}

int CardStory::LastOpenStep() const {
  int last = 0;
  for (const auto& step : sequencedStoryMstItr)
    if (IsOpen(step)) last = step.cardStoryMst->step;
  return last;
}

std::string CardStory::OpenText() const {
  std::string text;
  for (const auto& step : sequencedStoryMstItr)
    if (IsOpen(step)) text += step.cardStoryMst->story + "\n\n";
  // Takes off one of the two closing line breaks.
  if (!text.empty()) text.pop_back();
  return text;
}

std::optional<int> CardStory::NextNumber() const {
  const auto locked = std::ranges::find_if(sequencedStoryMstItr, [this](const auto& step) { return !IsOpen(step); });
  const int lastNum = static_cast<int>(locked - sequencedStoryMstItr.begin());
  // Counts positions: one open step gives 2, and with four open before the locked one nothing is
  // promised.
  if (locked == sequencedStoryMstItr.end() || lastNum >= mostPromisedSteps) return {};
  return lastNum + 1;
}

std::string CardStory::GetCondition() const {
  // At the highest level only evolving can open more, and without a step for a later form the text
  // is empty.
  if (isAtMaxLevel) return GoesOnAfterEvolution() ? LocalizationManager::LocalizeScript("進化で解放") : "";
  const std::string heading = evolutionLevel != 0 ? LocalizationManager::LocalizeScript("進化後レベル")
                                                  : LocalizationManager::LocalizeScript("レベル");
  return heading + std::to_string(originalMaxLevel) + LocalizationManager::LocalizeScript("で解放");
}

}  // namespace Varek::Model::Card
