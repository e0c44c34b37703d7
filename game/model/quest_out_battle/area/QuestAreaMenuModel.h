#pragma once
#include "game/model/character/CharacterModel.h"
#include "game/model/quest_out_battle/area/QuestAreaModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::Data::QuestOutBattle {
struct QuestAreaIconAssetName;
}

namespace Varek::Model::QuestOutBattle {

// One map of the story, and every decision of its screen that is not drawing. A character has a column, counted by its
// order number from 1, with up to five areas. "The last area" is the stored selection's, read anew by each question.
struct QuestAreaMenuModel {
  using Area = Ptr<QuestAreaModel>;
  using Areas = std::vector<Area>;

  static constexpr int QUESTAREAMSTID_SELECT5 = 732;  // its clear opens the ending

  bool canHardMode{}, enableForceAreaRelease{};
  VarekQuestMapMstModel varekQuestMapMstModel;
  Areas questAreaModelList;  // column by column
  QuestAreaMovieDataModel questAreaMovieDataModel;
  std::vector<Ptr<CharacterModel>> characterModelList;
  std::vector<QuestAreaCharacterPercentModel> questAreaCharacterPercentModelList;
  Ptr<UserModel> userModel;
  bool doMapReleseEffect{}, doAreaReleseEffect{}, doNoticeMovie{};
  int doNoticeMovieMstId{};
  std::vector<ImpossibleQuestAreaListModel> impossibleQuestAreaListModelList;

  // --- Look-ups; what isn't there is none, or 0
  int CountColumns() const;
  int GetCharacterUniqueIdByCharacterOrderNo(int num) const;
  Ptr<CharacterModel> GetCharacterModelByCharacterUniqueId(int characterUniqueId) const;
  Area GetAreaModelByOrderNoAndAreaNo(int orderNo, int areaNo) const;
  Area GetAreaModelByAreaMstId(int areaMstId) const;  // of those that the server has told of
  Areas GetAreaModelListByCharacterUniqueId(int characterUniqueId) const;
  std::optional<QuestAreaCharacterPercentModel> GetQuestAreaCharacterPercentModelCharacterUniqueId(
      int characterUniqueId) const;
  void GetCheckOrderNoAreaNoFromAreaMstId(int areaMstId, int& orderNo, int& areaNo) const;
  // The conditions of the areas that follow these.
  std::vector<ImpossibleQuestAreaListModel> GetTestAreaModelListByCharacterUniqueId(const Areas& areas) const;

  // --- Progress
  int GetNowAreaNoByCharacterUniqueId(int characterUniqueId) const;  // behind the cleared ones: 1 to 5
  bool GetCheckAlreadyClearArea(int areaMstId) const;
  bool IsAnyCharacterAllAreaCleared() const;
  bool IsOpenEndingQuest() const {
    return EndingQuest::IsAvailable() && GetCheckAlreadyClearArea(QUESTAREAMSTID_SELECT5);
  }
  bool IsComingSoonLastArea() const;
  bool IsComingSoonByOrderNoAndAreaNo(int orderNo, int areaNo) const;
  bool CanOpenAreaByOrderNoAndNo(int, int) const { return true; }
  int GetLastAreaNo() const;  // 0 when the last area is not in the last column
  int GetNextAreaNo() const { return GetLastAreaNo() + 1; }
  int GetLastCharacterOrderNo() const;

  // --- What the last clear has opened; the lists are of columns
  int NewReachedAreaNo() const;
  std::vector<int> GetAreaReleseEffectOrderNoList() const;
  std::vector<int> GetMapReleseEffectOrderNoList() const;
  std::vector<int> GetSelectionAreaReleseEffectOrderNoList() const;
  bool CanDisplayNewAreaReleasePopup(int newReachedAreaNo) const;
  void SetIsNewReleseArea();
  bool DoneMapReleaseEffect() const;

  // --- Areas that have come without a clear
  bool DoForceAreaReleaseEffect() const;
  int GetLastNormalQuestOrderNo() const;
  void UpdateKnownAreaData() const;

  // --- Where a map of so many columns stands, from 0 to 1, to show these
  static float GetHorizontalValueByOrderNo(int orderNo, int totalOrderNo);
  static float GetHorizontalValueByOrderNoList(const std::vector<int>& orderNoList, int totalOrderNo);
  static float GetHorizontalValueByAverageOrderNo(float averageOrderNo, int totalOrderNo);

  // --- What the server's configuration says of a character in this arc
  std::string GetQuestAreaWindowText(int characterUniqueId) const;
  QuestAreaIconAssetName GetIcon(int characterUniqueId) const;  // the picture, and at which area numbers they lose
  std::string GetQuestAreaLoseCharacterName(int characterUniqueId) const;
  bool IsSelectionCharacterLoseAtArea(int characterUniqueId, int areaNo) const;

 private:
  bool HasReached(const VarekQuestAreaGroupMstModel& place) const;
  int CountWaysInto(int areaMstId) const;
  std::vector<int> UnknownAreaMstIds() const;
};

struct QuestAreaMenuModelFactory {
  // Of the map that was fetched last. The new-area effect and the notice movie count as shown from here on.
  static Ptr<QuestAreaMenuModel> Create(int questMapMstId, const QuestAreaMapInfo& fetched, Ptr<UserModel> userModel);
};

// The first area of the tournament's fourth chapter gives away who has lost in the three before it.
struct SelectionSpoiler {
  static bool IsAccepted();
  static void Accept();
  static int AreaNoBefore();  // 0 when no such area is configured
  static bool IsSelectionAreaSpoilered(int areaNo) { return IsAccepted() && AreaNoBefore() >= areaNo; }
  // The player has to be asked before entering that area.
  static bool NeedsQuestion(const QuestAreaMenuModel& map, int questAreaMstId);
  // Who has cleared a stage there has accepted, on whichever device.
  static void UpdateSelectionSpoilerValue(const QuestAreaMenuModel& map);
  // Stores that these panels of noise were seen to go, and gives those that are new.
  static std::vector<int> NoteGoneNoise(const std::vector<int>& noiseIds);
};

}  // namespace Varek::Model::QuestOutBattle
