#pragma once
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::Controller::Gacha {

// What the gacha's screen knows. Its other parts read it, and change it after a draw.
//
//   const auto& series = models->currentGachaSeriesModel;
//   if (!models->CheckIfGachaPeriodIsValid(series)) return;  // the player has been told
//   if (!co_await models->GetItemData()) co_return;          // the same
class GachaSceneModels : public Component {
 public:
  using SeriesPtr = Ptr<GachaSeriesModel>;
  using CardModels = std::vector<Ptr<Model::Card::CardModel>>;

  Ptr<GachaModel> gachaModel;
  std::vector<SeriesPtr> gachaSeriesModelList;  // in the server's order
  Ptr<const GachaMstContainer> gachaMstContainer;
  SeriesPtr currentGachaSeriesModel;  // whose page is open; none on the lists of banners

  Ptr<Model::User::UserModel> userModel;
  CharacterModels characterModelList;            // the player's jobs
  std::vector<ItemDataModel> itemDataModelList;  // as they were fetched last
  std::optional<CardModels> possessionCardModelList, storageCardModelList;
  CardDataModel recycleCardDataModel;  // chosen for the next page of recycling
  Data::Gacha::LimitBreakGachaSelectedCardValue limitBreakGachaSelectedCardValue;

  Callback<> afterError;  // what the OK of a failed call leads to

  void InitMaster(bool isTutorial);  // a new player's draw needs fewer tables
  void SetTop(const GetGachaTopRes& top);

  // False after a failure, of which the player has been told. Cards are fetched once, the others each time.
  RoutineOf<bool> GetCardData();
  RoutineOf<bool> GetItemData();
  RoutineOf<bool> GetCharacterData();
  // As it is now: since he chose it, the player may have locked it, put it into a deck or given it away.
  RoutineOf<bool> TakeCardForRecycling(CardDataModel chosen);
  void UpdateItemData(const std::vector<Data::Item::ItemDataRecord>& changed);  // as a draw has left them
  RoutineOf<bool> UserDataInitialize();
  // What the page of that series needs, or nothing.
  RoutineOf<bool> GetNeededData(SeriesPtr series);
  static bool IsCardDataNeeded(const SeriesPtr& series);
  static bool IsItemDataNeeded(const SeriesPtr& series);
  static bool IsCharacterDataNeeded(const SeriesPtr& series);
  ApiErrors ShowErrors();

  // None when the server didn't list it, and then the player is told that it is over.
  SeriesPtr SetCurrentGachaSeriesModel(int gachaSeriesMstId);
  // Hands over the card that is recycled, the cards that are drawn for, or the count of tickets.
  void SetCurrentGachaSeriesModelAndAssociatedModels(const SeriesPtr& series);

  // When one is over, the player is told. The series may be none, which is over as well.
  bool CheckIfGachaPeriodIsValid(const SeriesPtr& series);
  bool CheckIfBeginnerGachaPeriodIsValid();
  bool CheckIfRecycleGachaPeriodIsValid();
  bool CheckIfReservedPeriodIsValid(GachaContext::GachaGroup group);  // of those two
  bool ShowInvalidPeriodPopup();                                      // always false

 private:
  bool IsOpen(const GachaSeriesModel& series) const;
};

}  // namespace Varek::Controller::Gacha
