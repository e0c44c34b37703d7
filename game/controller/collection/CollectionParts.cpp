/*
 * Turns the loaded entries and masters into a filtered, sorted and counted list, served row by row
 * to a ListView. SetData has to run first: it stores the full lists, which later calls only copy
 * from. SetUI then picks a kind, and the function for that kind reads its settings, fills the
 * shown list, writes the tab's count and sets the number of rows. On Reload the view asks back for
 * sizes and cells, which are cut from the shown list. Tabs send their clicks to the current
 * screen, which answers by calling SetUI.
 */
#include "game/controller/collection/CollectionParts.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card/CardMstContainer.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::Controller::Collection {

using View::Card::ShowPart;

namespace {

// Joins a kind to the handler its tab calls. The place in the table below is also the index of the
// tab.
struct Kind {
  CollectionObjectType type;
  void (ICollectionEventHandler::*choose)();
};
// The order must match the tabs of the scene, because clicks, highlights and counts go by index.
// Units have to stay last: SetMultipleBattleCharacter hides the last tab when the player does not
// know them.
constexpr Kind kinds[] = {
    {CollectionObjectType::Weapon, &ICollectionEventHandler::OnWeaponButtonClicked},
    {CollectionObjectType::Protector, &ICollectionEventHandler::OnProtectorButtonClicked},
    {CollectionObjectType::NightMare, &ICollectionEventHandler::OnNightMareButtonClicked},
    {CollectionObjectType::Character, &ICollectionEventHandler::OnCharacterButtonClicked},
    {CollectionObjectType::BattleCharacterMultiple, &ICollectionEventHandler::OnBattleCharacterMultipleButtonClicked}};

// The lists of the limit-break gacha are those of weapons and nightmares.
CollectionObjectType KindOf(CollectionObjectType type) {
  if (type == CollectionObjectType::LimitBreakGachaWeapon) return CollectionObjectType::Weapon;
  if (type == CollectionObjectType::LimitBreakGachaNightmare) return CollectionObjectType::NightMare;
  return type;
}

// Both ends are clamped, so a short last row or a row past the end is harmless. With 12 entries
// and 5 per row, row 2 runs from 10 to 12 and holds two entries; row 3 would start at 15, is cut
// to 12 and comes out empty.
template <class Entry>
std::vector<Entry> RowOf(const std::vector<Entry>& all, int row, int perRow) {
  const size_t first = std::min(static_cast<size_t>(row * perRow), all.size());
  return {all.begin() + static_cast<std::ptrdiff_t>(first),
          all.begin() + static_cast<std::ptrdiff_t>(std::min(first + static_cast<size_t>(perRow), all.size()))};
}

}  // namespace

// The button and the image replace each other, so the chosen tab cannot be pressed again, and only
// that tab shows its count.
void CollectionTab::SetChosen(bool isChosen) {
  ShowPart(onImage, isChosen);
  ShowPart(offButton, !isChosen);
  ShowPart(countValueText, isChosen);
}

void CollectionParts::OnCreate() {
  cardListControllerExtension->SetNoDataLabel(noDataText);
  // Each handler captures its index by value, as the loop variable is gone by the time of a click.
  for (size_t i = 0; i < tabView->tabs.size(); i++)
    tabView->tabs[i]->offButton->onClick.Add(
        [i] { CurrentScreen::Send<ICollectionEventHandler>([i](auto& screen) { (screen.*kinds[i].choose)(); }); });
}

void CollectionParts::SetData(Entries entries, Masters masters,
                              const Model::Tutorial::MiniTutorialModel& miniTutorialModel) {
  // Comes first because the loop below reads the masters through cardMstContainer.
  SetCardScrollData(std::move(entries), std::move(masters));
  cardModelList.clear();
  // Cards that are not released stay out of the full list, and so out of every count and row made
  // from it.
  for (const auto& card : cardMstContainer->CardMstModelList().All())
    if (card->isRelease)
      cardModelList.push_back(CardModelRepository::GetCardModelByCardMstId(card->cardMstId, *cardMstContainer));

  // Holds jobs by master id for the units, which name their job only by that id.
  characterModelDictionary.clear();
  for (const auto& job : CharacterModelRepository::GetAllByCharacterMst())
    characterModelDictionary[job->CharacterMstId()] = job;
  characterModelList = CharacterModelRepository::GetAllByCharacterMstForCollection();
  // A job that the player has takes the place of the plain master entry with the same id. The list
  // keeps its length and order, and a job that is not in the collection list is not added.
  for (const auto& own : CharacterModelRepository::GetAll())
    for (auto& job : characterModelList)
      if (job->CharacterMstId() == own->CharacterMstId()) job = own;
  SetMultipleBattleCharacter(miniTutorialModel);
}

// The set is rebuilt together with the entries, since IsCollected looks only at the set. Both must
// describe the same data.
void CollectionParts::SetCardScrollData(Entries entries, Masters masters) {
  collectionDataModelList = std::move(entries);
  collectedIds.clear();
  for (const auto& entry : collectionDataModelList) collectedIds.emplace(entry.ObjectType(), entry.ObjectId());
  cardMstContainer = std::move(masters);
}

// Without a known unit the tab disappears and the list is emptied, so nothing of an earlier call
// remains.
void CollectionParts::SetMultipleBattleCharacter(const Model::Tutorial::MiniTutorialModel& miniTutorialModel) {
  const bool isKnown = miniTutorialModel.isMultipleCharacterHave();
  ShowPart(tabView->tabs.back(), isKnown);
  battleCharacterMultipleModelList = isKnown ? BattleCharacterMultipleModelRepository::GetAll() : Units();
  std::erase_if(battleCharacterMultipleModelList, [](const auto& unit) { return !unit->CanDisplay(); });
}

void CollectionParts::SetUI(CollectionObjectType shown, const std::string& noDataMessage, bool sortByEnableFirst) {
  const auto kind = KindOf(shown);
  // An unknown kind returns before anything is changed, so the former list stays on display. It
  // also keeps SetCount from looking for a tab that does not exist.
  if (std::ranges::count(kinds, kind, &Kind::type) == 0)
    return Log::Warning("警告：不明のオブジェクトタイプ {0}", static_cast<int>(shown));
  // Stores the type as it was given, not the folded kind, because the card settings are looked up
  // by it. For LimitBreakGachaNightmare the third tab lights up while the settings remain those of
  // the gacha.
  objectType = shown;
  for (size_t i = 0; i < tabView->tabs.size(); i++) tabView->tabs[i]->SetChosen(kinds[i].type == kind);
  if (IsCharacterView()) {
    ShowCharacters();
  } else if (IsBattleCharacterMultipleView()) {
    ShowBattleCharacterMultiples();
  } else {
    // The cast needs card types and collection types to agree in value, as the card filter
    // compares with the result.
    RefreshCardScrollView(static_cast<CardType>(kind), sortByEnableFirst);
  }
  // Has to follow the branches above, which set rowCount through ShowRows.
  ShowPart(noDataText, rowCount == 0);
  noDataText->SetText(noDataMessage);
  scrollView->SetSource(this);
  scrollView->Reload();
}

void CollectionParts::RefreshCardScrollView(CardType cardType, bool sortByEnableFirst) {
  const auto settings = CardListExtensionModelRepository::GetByCardListExtension(currentPageType, objectType);
  const auto kind = KindOf(objectType);
  Entries entries = collectionDataModelList;
  // Only entries of this kind go to the sorting; the stored list is left as it is.
  std::erase_if(entries, [kind](const auto& entry) { return entry.ObjectType() != kind; });
  // Starts again from the full list each time, so loosening a filter brings cards back.
  cardModels = cardModelList;
  std::erase_if(cardModels, [cardType](const auto& card) { return card->CardType() != cardType; });
  cardModels = CardListControllerExtension::RefineCollectionCardList(cardModels, settings, cardType);
  // Either setting limits the list to collected cards. This happens before sorting and counting,
  // so the total shrinks as well.
  if (settings.isAcquired || settings.isTarget)
    std::erase_if(cardModels, [&](const auto& card) { return !IsCollected(kind, card->CardMstId()); });
  cardModels =
      CardListControllerExtension::SortingCardModelListForCollection(cardModels, entries, settings, sortByEnableFirst);
  ShowHeader(settings.isRefineButtonActive(currentPageType, objectType),
             CardListExtensionModel::GetCardSortingTypeString(settings.sortingType) + " | " +
                 CardListExtensionModel::GetCardOrderTypeString(settings.sortingOrderType, settings.sortingType));
  // Taken after the filter, so the count matches the cards on display. If 30 cards pass and the
  // player has had 12 of them, the tab reads 12 / 30.
  std::set<int> ids;
  for (const auto& card : cardModels) ids.insert(card->CardMstId());
  SetCount(kind, ids, cardModels.size());
  // Rows are rounded up: 11 cards at 5 per row give (11 + 5 - 1) / 5 = 3. No cards give 4 / 5 = 0,
  // which brings up the message for an empty list.
  ShowRows(cardModels.size(), cardPartNumPerCell);
}

void CollectionParts::ShowCharacters() {
  const auto settings = CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(
      CharacterListExtensionMstId::CollectionCharacter);
  characterModels = Jobs::RefineCharacterList(characterModelList, settings);
  if (settings.isAcquired)
    std::erase_if(characterModels, [this](const auto& job) { return !IsCollected(objectType, job->CharacterMstId()); });
  // The order by time needs the collection entries as well, so it has a sorting function of its
  // own.
  characterModels =
      settings.sortingType == CharacterSortingType::AvailableTime
          ? Jobs::SortCharacterListForCollectionAvailableTime(characterModels, collectionDataModelList, settings)
          : Jobs::SortCharacterList(characterModels, settings);
  // The mark on the filter button lights up as soon as one group of the filter is in use.
  ShowHeader(settings.isAcquired || !settings.isWeaponAllOff() || !settings.isCharacterAllOff() ||
                 !settings.isSupportSkillAcquiredAllOff() || !settings.isSupportSkillStatusAllOff(),
             settings.SortValueText());
  // Jobs that are not available can still appear in the list but are left out of the owned number.
  // The total is that of the full job list, whatever the filter.
  std::set<int> ids;
  for (const auto& job : characterModels)
    if (job->IsAvailable()) ids.insert(job->CharacterMstId());
  SetCount(objectType, ids, characterModelList.size());
  ShowRows(characterModels.size(), characterPartNumPerCell);
}

void CollectionParts::ShowBattleCharacterMultiples() {
  const auto settings = CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(
      CharacterListExtensionMstId::CollectionMultipleSelection);
  // A reference to the member, so each assignment below changes the list from which CellAt later
  // cuts its rows.
  auto& units = battleCharacterMultipleModels;
  units = UnitLists::RefineBattleCharacterMultipleList(battleCharacterMultipleModelList, characterModelDictionary,
                                                       settings);
  units = settings.sortingType == CharacterSortingType::AvailableTime
              ? UnitLists::SortBattleCharacterMultipleListForCollectionAvailableTime(units, collectionDataModelList,
                                                                                     settings)
              : UnitLists::SortBattleCharacterMultipleList(units, characterModelDictionary, settings);
  ShowHeader(!settings.isJobLevelAllOff() || !settings.isWeaponAllOff() || !settings.isCharacterAllOff() ||
                 !settings.isMultipleAllOff() || !settings.isSupportSkillAcquiredAllOff() ||
                 !settings.isSupportSkillStatusAllOff(),
             settings.SortValueText());
  std::set<int> ids;
  for (const auto& unit : units) ids.insert(unit->BattleCharacterMultipleMstId());
  SetCount(objectType, ids, battleCharacterMultipleModelList.size());
  ShowRows(units.size(), battleCharacterMultiplePartNumPerCell);
}

void CollectionParts::ShowHeader(bool isRefined, const std::string& order) {
  ShowPart(refineButtonOnImage, isRefined);
  sortValueText->SetText(order);
}

// Cards are counted as they are filtered, jobs and units as they all are.
void CollectionParts::SetCount(CollectionObjectType kind, const std::set<int>& shownIds, size_t total) {
  const auto owned = std::ranges::count_if(collectionDataModelList, [&](const CollectionDataModel& entry) {
    return entry.ObjectType() == kind && shownIds.contains(entry.ObjectId());
  });
  // The position in the table picks the tab. Callers pass a folded kind, since a gacha type is not
  // in the table and at() would throw.
  const auto place = std::ranges::find(kinds, kind, &Kind::type) - std::begin(kinds);
  tabView->tabs.at(static_cast<size_t>(place))->countValueText->SetText(fmt::format("{} / {}", owned, total));
}

bool CollectionParts::IsCollected(CollectionObjectType kind, int objectId) const {
  return collectedIds.contains({kind, objectId});
}

// Starts from the shown cards, so the pages of the details follow the current filter and order.
CardModels CollectionParts::AcquiredCardModelList() const {
  CardModels acquired = cardModels;
  std::erase_if(acquired, [this](const auto& card) { return !IsCollected(KindOf(objectType), card->CardMstId()); });
  return acquired;
}

CharacterModels CollectionParts::AcquiredCharacterModelList() const {
  CharacterModels acquired = characterModels;
  // Here the player's data id decides, not the collection entries: a job without a positive id is
  // dropped.
  std::erase_if(acquired, [](const auto& job) { return job->CharacterDataId() <= 0; });
  return acquired;
}

CharacterModels CollectionParts::CharacterModelListByAcquiredBattleCharacterMultiple() const {
  CharacterModels acquired;
  // Gives jobs, not units, in the order of the shown units. Units without user data or without a
  // known job are skipped, and two units of the same job put it in twice.
  for (const auto& unit : battleCharacterMultipleModels)
    if (const auto job = characterModelDictionary.find(unit->CharacterMstId());
        unit->IsUserDataExists() && job != characterModelDictionary.end())
      acquired.push_back(job->second);
  return acquired;
}

// The height comes from the template of the current view, so all rows of one view are equally high
// and the index is not needed.
float CollectionParts::CellSize(ListView&, int) {
  const SceneObject& row = IsCharacterView()                 ? characterListParts->GetObject()
                           : IsBattleCharacterMultipleView() ? battleCharacterMultipleListParts->GetObject()
                                                             : cardPartsList->GetObject();
  return row.GetTransform().Size().y;
}

// The view is checked in the same way as in CellSize, so a row always fits the height given for
// it.
Ref<SceneObject> CollectionParts::CellAt(ListView& list, int cellIndex) {
  if (IsCharacterView()) {
    const auto row = list.TakeCell(Ref<View::Job::CharacterListParts>(characterListParts));
    row->SetCharacterPartsView(RowOf(characterModels, cellIndex, characterPartNumPerCell), collectionDataModelList);
    return &row->GetObject();
  }
  if (IsBattleCharacterMultipleView()) {
    const auto row = list.TakeCell(Ref<BattleCharacterMultipleListParts>(battleCharacterMultipleListParts));
    row->SetBattleCharacterMultiplePartsView(
        RowOf(battleCharacterMultipleModels, cellIndex, battleCharacterMultiplePartNumPerCell), collectionDataModelList,
        characterModelDictionary);
    return &row->GetObject();
  }
  // Virtual, so a derived list can supply card rows of its own while jobs and units keep theirs.
  return GetCardListPartsCellView(cellIndex);
}

std::vector<CardMstModel> CollectionParts::CardsOf(int cellIndex) const {
  std::vector<CardMstModel> masters;
  for (const auto& card : RowOf(cardModels, cellIndex, cardPartNumPerCell)) masters.push_back(card->Master());
  return masters;
}

Ref<SceneObject> CollectionParts::GetCardListPartsCellView(int cellIndex) {
  const auto row = scrollView->TakeCell(Ref<View::Card::CardPartsList>(cardPartsList));
  // The row gets bare masters together with all entries, from which it can tell what the player
  // has had.
  row->SetCardPartsView(CardsOf(cellIndex), collectionDataModelList, *cardMstContainer);
  return &row->GetObject();
}

}  // namespace Varek::Controller::Collection
