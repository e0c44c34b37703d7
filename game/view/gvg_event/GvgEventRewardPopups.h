#pragma once
#include "engine/ui/ScrollView.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/HidePagePopupButton.h"
#include "game/view/common/ObjectPartView.h"
#include "game/view/gvg_event/GvgEventTopParts.h"

// What the league has given the player's guild, and what it gives at all.
namespace Varek::View::GvgEvent {

using Data::GvgEvent::GvgEventRewardInfoData;
using Model::GvgEvent::GvgEventRewardType;

struct GvgEventReward {
  int objectType{}, objectId{}, num{};

  std::string Name() const;  // titles have none
};
template <class Row>
std::vector<GvgEventReward> RewardsOf(const std::vector<Row>& rows) {
  std::vector<GvgEventReward> rewards;
  for (const Row& row : rows) rewards.push_back({row.objectType, row.objectId, row.num});
  return rewards;
}

class GvgEventRewardIcons : public Component {
 public:
  void SetData(const std::vector<GvgEventReward>& rewards);  // as far as there is room

 private:
  WIRED_LIST(ObjectPartView, objectPartView, 4);
};

// What is given together: a heading, pictures, and names with their counts.
class GvgEventRewardBlock : public Component {
 public:
  void SetUI(const std::string& title, const std::vector<GvgEventReward>& rewards, bool isReached = false);
  // Words alone, for what has been given.
  void SetUIWithoutIcons(const std::string& title, const std::string& names);

 private:
  WIRED(Text, titleText);
  WIRED(Text, rewardNameListText);
  WIRED(SceneObject, completeImage);
  WIRED(GvgEventRewardIcons, icons);
};

class GvgEventRewardBlocks : public ScrollView {
 public:
  void Clear();
  GvgEventRewardBlock& Add();

 private:
  WIRED_TEMPLATE(GvgEventRewardBlock, blockPrefab);
  std::vector<Ref<GvgEventRewardBlock>> blocks;
};

// --- New rewards, which the league's top announces

class GvgEventRewardPopupOkButton : public HidePagePopupButton {
 protected:
  void OnCreate() override;
};

class GvgEventRewardPopupView : public PopupView {
 public:
  struct InitialData {
    Ptr<GvgEventTopModel> gvgEventTopModel;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void AddGroup(const std::string& result, const std::vector<GvgEventReward>& rewards);

  WIRED(GvgEventRewardBlocks, groups);
  WIRED(GvgEventRewardPopupOkButton, okButton);
};

// --- All rewards of the league, in three tabs

class GvgEventRewardListPopUpParts : public PopupView {
 public:
  struct InitialData {
    Ptr<GvgEventTopModel> gvgEventRewardModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void SetUI(GvgEventRewardType type);

 protected:
  void OnCreate() override;

 private:
  void ShowWinPoints(int own);
  void ShowPlaces();
  void ShowFinals();

  WIRED(ChoiceRow, gvgEventRewardTabMenuParts);
  WIRED(Text, winPointValueText);  // the guild's own
  WIRED(Text, rankingValueText);
  WIRED(GvgEventRewardBlocks, gvgEventRewardParts);
  WIRED(HidePagePopupButton, closeButton);
  Ptr<GvgEventTopModel> gvgEventRewardModel;
};

// --- How a guild has done, and what each result has brought it

class GvgEventRewardReceivePopUpParts : public PopupView {
 public:
  struct InitData {
    GvgEventRewardInfoData gvgEventRewardInfoData;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, winPointValueText);
  WIRED(Text, rankingValueText);
  WIRED(Text, mainBattleResultValueText);
  WIRED(GvgEventRewardBlocks, rewardParts);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgEvent
