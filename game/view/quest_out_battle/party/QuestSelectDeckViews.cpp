/*
 * Fills the deck pages shown before a battle and decides which start button appears. The scroll
 * view makes one page per deck, adds a page for a new deck if there is room, and then looks up the
 * selected page's deck to set the button. A deck id of 0 stands for no usable deck throughout, and
 * the ending's check runs last because it overrides the ordinary choice.
 */
#include "game/view/quest_out_battle/party/QuestSelectDeckViews.h"

#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::QuestOutBattle {

using Card::ShowPart;

// The tutorial's battle is fought with a deck of its own.
static const FixedDeckInfo tutorialDeck{.totalPower = 3835, .fireCardNum = 1, .waterCardNum = 2, .windCardNum = 2};

void QuestSelectDeckList::SetDeckData(const Ptr<DeckModel>& deck, const StageBonuses& bonuses) {
  deckDataId = deck->DeckDataId();
  // The 0 for a deck without a character can't match ENDING_CHAR_UNIQUEID, which is 1, so such a
  // deck fails the ending's check.
  characterUniqueId = deck->HasCharacter() ? deck->CharacterModel()->CharacterUniqueId() : 0;
  deckNameValueText->SetText(WithoutEffect(deck->DeckName()));
  power->Show(deck->TotalPower(), deck->FireCardNum(), deck->WaterCardNum(), deck->WindCardNum());
  jobParts->Initialize(deck->CharacterModel(), false, bonuses.questAreaMstId, bonuses.areaJobs);
  questDeckDetailButton->SetDeckModel(deck);
  // Asks whether the list was given at all, not whether it holds anything: an empty list still
  // selects the guild display.
  if (bonuses.bonusCharacterMstIds)
    weaponSpecialEffectButtonView->SetUIForGve(deck, bonuses.bonusCharacterMstIds);
  else
    weaponSpecialEffectButtonView->SetUI(deck, bonuses.cards);
}

// Takes the name and character from the deck but the numbers from tutorialDeck. The ids aren't set
// here, and the buttons that lead to details are hidden.
void QuestSelectDeckList::SetDeckDataForTutorial(const Ptr<DeckModel>& deck) {
  deckNameValueText->SetText(WithoutEffect(deck->DeckName()));
  power->Show(tutorialDeck);
  jobParts->Initialize(deck->CharacterModel(), false);
  ShowPart(questDeckDetailButton, false);
  ShowPart(weaponSpecialEffectButtonView, false);
}

void QuestFixSelectDeckView::SetView(const FixedDeckInfo& info, const CharacterMstModel& job) {
  deckNameText->SetText(info.deckName);
  power->Show(info);
  // There is no deck model behind a prescribed deck, so the button's handler is called with null.
  selectDeckDetailButton->SetDeckModel(nullptr);
  SetJobImage(job);
}

void QuestFixSelectDeckView::SetJobImage(const CharacterMstModel& job) {
  const auto& row = job.OrBlank();
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterIconSprite(row.resourceName, row.assetBundleName), jobImage);
}

void QuestSelectDeckScrollView::SetInitializeView(int selectedIndex, const std::vector<Ptr<DeckModel>>& decks,
                                                  const StageBonuses& bonuses, bool isMaxDeckCount,
                                                  bool isEndingQuest) {
  SceneObject* content = selectDeckScrollSnapSelector->Content().Get();
  // Pages are appended in the order of the decks, so that a page's index also finds its deck in
  // deckList.
  for (const auto& deck : decks) deckList.emplace_back(AddCopy(selectDeckList, content))->SetDeckData(deck, bonuses);
  if (!isMaxDeckCount) AddCopy(newDeckPage, content);
  // The negated flag counts as 1 or 0: four decks with room for more give 4 + 1 = 5 pages, and at
  // the limit they give 4.
  const int pages = static_cast<int>(decks.size()) + !isMaxDeckCount;
  selectDeckScrollSnapSelector->InitScrollSnapSelector(pages, 1, selectedIndex, 0, true);
  // The page for a new deck lies behind the last entry of deckList, so its id is 0 and the start
  // button is off there.
  SetStartButtonActive(GetDeckDataId(selectedIndex) > 0);
  if (isEndingQuest) CheckEndingCharacter(selectedIndex);
}

void QuestSelectDeckScrollView::SetStartButtonActive(bool flag) {
  ShowPart(startOnButton, flag);
  ShowPart(startOffButton, !flag);
  ShowPart(startOffButton_Ending, false);
}

// Changes nothing if the character fits. As SetStartButtonActive hides the ending's button, it has
// to be called before this and not after.
void QuestSelectDeckScrollView::CheckEndingCharacter(int selectedIndex) {
  if (GetDeckCharacterUniqueId(selectedIndex) == ENDING_CHAR_UNIQUEID) return;
  ShowPart(startOnButton, false);
  ShowPart(startOffButton, false);
  ShowPart(startOffButton_Ending, true);
}

void QuestSelectDeckScrollView::SetStartButtonPosition() {
  MoveToMiddle(*startOnButton);
  MoveToMiddle(*startOffButton);
}

// As far over the lower edge on a tall screen, where the decks lie lower.
void QuestSelectDeckScrollView::MoveToMiddle(const Component& startButton) {
  Transform& place = startButton.GetObject().GetTransform();
  // Both anchors are the same point, the middle of the parent's lower edge, so the position below
  // is measured from there.
  place.SetAnchors({0.5f, 0}, {0.5f, 0});
  place.SetAnchoredPosition({0, 199.8f});
}

}  // namespace Varek::View::QuestOutBattle
