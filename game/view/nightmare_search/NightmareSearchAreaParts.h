/*
 * Builds the button of one area from three panels and a lock background. The caller hands
 * everything over in one Initialize call, whose parameters are those that the Setup methods of the
 * parts take, and picks a panel by passing a view type to ChangeAreaView. A click reaches an
 * INightmareSearchAreaSelectEventHandler through the button's Execute, and a second button class
 * reports to the same kind of handler that the view is to change.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/nightmare_search/NightmareSearchEvents.h"
#include "game/model/nightmare_search/NightmareSearchMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

// The areas that nightmares can be sent to. Each shows one of three panels.
namespace Varek::View::NightmareSearch {

using Model::NightmareSearch::NightmareSearchMstModel;
using Model::NightmareSearch::NightmareSearchRewardPickupMstModel;
using Model::NightmareSearch::NightmareSearchTermsMstModel;

// The lock background has no value here, so it can't be picked through ChangeAreaView.
enum class NightmareSearchAreaViewType { Title, Description, Reward };

class NightmareSearchAreaTitleParts : public Component {
 public:
  void Setup(const NightmareSearchMstModel& nightmareSearchMstModel, int inProgressNum, int maxNum);

 private:
  WIRED(Image, titleImage);
  WIRED(Text, nameValueText);
  WIRED(Text, timeValueText);
  WIRED(SceneObject, attributeHeadingObj);
  WIRED(Image, attributeIconImage);
  WIRED(SceneObject, kindHeadingObj);
  WIRED(Text, searchingNumValueText);
  // Held as a member, so the load belongs to this panel and lasts as long as it does.
  PictureLoad pictureLoad;
};

class NightmareSearchAreaDescriptionParts : public Component {
 public:
  void Setup(const NightmareSearchMstModel& nightmareSearchMstModel,
             const std::vector<NightmareSearchTermsMstModel>& extractedTermsMstModelItr);

 private:
  WIRED(Text, nameValueText);
  // A fixed set of four texts, while the number of terms given to Setup is up to the caller.
  WIRED_LIST(Text, DescriptionValueTexts, 4);
};

class NightmareSearchAreaRewardParts : public Component {
 public:
  void Setup(const std::vector<NightmareSearchRewardPickupMstModel>& extractedRewardPickupMstModelItr);

 private:
  void Show(Image& image, PictureLoad& load, const NightmareSearchRewardPickupMstModel& pickup);

  WIRED_LIST(Image, rewardImages, 5);
  // Held by pointer, so that a load keeps its address when the vector grows; Show takes its load
  // by reference.
  std::vector<std::unique_ptr<PictureLoad>> loads;
};

class NightmareSearchAreaLockBackgroundParts : public Component {
 public:
  void Setup(const NightmareSearchMstModel& nightmareSearchMstModel);

 private:
  WIRED(Text, lockTitleText);
};

class NightmareSearchAreaParts : public BaseButton<INightmareSearchAreaSelectEventHandler> {
 public:
  void Initialize(const NightmareSearchMstModel& nightmareSearchMstModel, int inProgressNum, int maxNum,
                  const std::vector<NightmareSearchTermsMstModel>& extractedTermsMstModelItr,
                  const std::vector<NightmareSearchRewardPickupMstModel>& extractedRewardPickupMstModelItr);
  void ChangeAreaView(NightmareSearchAreaViewType type);

 private:
  void Execute(INightmareSearchAreaSelectEventHandler& controller) override;

  WIRED(NightmareSearchAreaTitleParts, searchAreaTitle);
  WIRED(NightmareSearchAreaDescriptionParts, searchAreaDescription);
  WIRED(NightmareSearchAreaRewardParts, searchAreaReward);
  WIRED(NightmareSearchAreaLockBackgroundParts, searchAreaLockBackground);
  int nightmareSearchMstId{};
};

// The handler's method is a template argument, so the class needs no Execute of its own.
class NightmareSearchAreaChangeViewButton
    : public ClickButton<&INightmareSearchAreaSelectEventHandler::OnChangeAreaView> {};

}  // namespace Varek::View::NightmareSearch
