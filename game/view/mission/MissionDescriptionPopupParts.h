#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/event_handler/mission/IMissionTransitionButtonEventHandler.h"
#include "game/model/mission/MissionMstModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"
#include "game/view/mission/MissionRewards.h"

namespace Varek::View::Mission {

using Model::Mission::GuildMissionMstModel;
using Model::Mission::MissionMstModel;
using Net::Http::Config::MissionAdditionalColumnConfig;

// Leads to where the mission can be fulfilled, if it names a screen. That of a guild mission only says that there is
// one.
class MissionTransitionButton : public BaseButton<IMissionTransitionButtonEventHandler> {
 public:
  void SetInfo(const MissionMstModel& missionMstModel, bool isActive);
  void SetInfo(const GuildMissionMstModel& guildMissionMstModel, bool isActive);

 private:
  void Execute(IMissionTransitionButtonEventHandler& controller) override;
  MissionMstModel missionMst;
};

// What the two popups say of a mission.
struct MissionDescription {
  template <class Record>
  MissionDescription(const Record& mission, SpritePtr rewardSprite)
      : title(mission.title),
        description(mission.description),
        objectType(mission.objectType),
        objectId(mission.objectId),
        num(mission.num),
        rewardSprite(std::move(rewardSprite)) {
    missionRewardObjectDic.SetRewardObjectDic(objectType, objectId, num);
  }

  std::string title, description;
  int objectType{}, objectId{}, num{};
  SpritePtr rewardSprite;  // of the row's icon
  MissionRewards missionRewardObjectDic;
};

// The rewards with their icon; scene data may give it the picture of the row in place of an icon of its own.
class MissionDescriptionPopupRewardParts : public Component {
 public:
  void Show(const MissionDescription& mission);

 private:
  void ShowPicture(const MissionDescription& mission);

  WIRED(Image, missionDescriptionRewardIconBackgroundImage);
  WIRED(Image, missionDescriptionRewardIconImage);
  WIRED_OPTIONAL(ObjectPartView, objectPartView);
  WIRED(Text, missionDescriptionRewardNameText);
};

class MissionCalloutParts : public Component {
 public:
  WIRED(Image, missionCalloutIconImage);
  WIRED(Text, missionCalloutText);
};

class MissionDescriptionRows : public Component {
 public:
  WIRED(Image, addMissionTitleImage);
  WIRED(MissionDescriptionPopupRewardParts, verticalRewardParts);
  WIRED(MissionDescriptionPopupRewardParts, horizontalRewardParts);  // beside an extra column
  WIRED(Text, missionDescriptionText);
  WIRED(Text, missionRewardCautionText);
  WIRED(Text, missionExplanationText);
  WIRED(MissionCalloutParts, missionCalloutParts);
};

// What is to be done for a mission, and for what. The base of the popup for a player's and of that for a guild's.
class MissionDescriptionPopup : public Common::RowsPopup {
 public:
  void LoadCalloutIconSprite(const std::string& resourceName, const std::string& assetBundleName);

 protected:
  void Fill(const MissionDescription& mission, const MissionAdditionalColumnConfig* column);

  MissionDescriptionRows& Rows() { return *scrollView->rows; }

  WIRED(Text, missionTitleValueText);
  WIRED(Common::ScrollingRows<MissionDescriptionRows>, scrollView);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(MissionTransitionButton, missionTransitonButton);

 private:
  void ShowMissionAdditionalColumnConfig(const MissionAdditionalColumnConfig* column);
  static std::string GetLocalizeText(const std::string& origin);  // some name a text by its number

  PictureLoad calloutIconLoad;
};

class MissionDescriptionPopupParts : public MissionDescriptionPopup {
 public:
  struct InitialData {
    MissionMstModel missionMst;
    SpritePtr missionDescriptionRewardSprite;
    std::optional<MissionAdditionalColumnConfig> additionalColumnConfig;  // more words, which the server has for it
    bool isMissionTransitionButtonBasicActive = true;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  void ShowRankCaution(const MissionMstModel& mission);
};

// "GuildMissionDescriptionPopupParts"
class GuildMissionDescriptionPopupView : public MissionDescriptionPopup {
 public:
  struct InitialData {
    GuildMissionMstModel guildMissionMst;
    SpritePtr guildMissionDescriptionRewardSprite;
    bool isMissionTransitionButtonBasicActive = true;
  };
  bool SetData(const BaseInitialData& data) override;
};

}  // namespace Varek::View::Mission

namespace Varek {
using View::Mission::GuildMissionDescriptionPopupView;
using View::Mission::MissionDescriptionPopupParts;
}  // namespace Varek
