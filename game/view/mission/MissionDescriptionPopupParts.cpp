/*
 * Fills a popup that describes one mission: its title, text and reward, and a button that leads on
 * to a screen. The player's and the guild's popup each check their data in SetData, set the
 * transition button and then call the shared Fill. This order matters: Fill places the close
 * button by whether the transition button is active, and it clears the rank caution, which the
 * player's popup writes afterwards. The callout icon arrives separately, when its load ends.
 */
#include "game/view/mission/MissionDescriptionPopupParts.h"

#include <charconv>

#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/boss_story/BossStoryAssetLoader.h"
#include "game/config/mission/MissionDefine.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::Mission {

PREFAB("Prefab/Varek/CommonPopup/MissionDescriptionPopupParts", MissionDescriptionPopupParts);
PREFAB("Popup/MissionTop/GuildMissionDescriptionPopupParts", GuildMissionDescriptionPopupView);

using Config::MissionDefine;
using Model::Mission::MissionMstModelRepository;
using Model::Mission::OptionType;

namespace {

template <class Part>
void Show(const Ref<Part>& part, bool isShown) {
  part->GetObject().SetActive(isShown);
}
void ShowText(const Ref<Text>& part, const std::string& text) {
  part->SetText(text);
  Show(part, !text.empty());
}

// The twin of a mission that brings something else from a rank on; none when the reward is always the same.
MissionMstModel TwinForHighRanks(const MissionMstModel& mission) {
  // A mission with moreThanLevel is its own twin, one with lessThanLevel has its twin looked up by
  // type, title and condition, and one with neither has none. The caller tests the result, so an
  // empty one is allowed.
  if (mission.Has(OptionType::moreThanLevel)) return mission;
  if (!mission.Has(OptionType::lessThanLevel)) return {};
  return MissionMstModelRepository::GetByOptionType(mission->missionType, mission->missionTitleMstId,
                                                    mission->conditionsType, OptionType::moreThanLevel);
}

}  // namespace

// --- The button

void MissionTransitionButton::SetInfo(const MissionMstModel& mission, bool isActive) {
  missionMst = mission;
  GetObject().SetActive(isActive && !mission.Transition().empty());
}
void MissionTransitionButton::SetInfo(const GuildMissionMstModel& mission, bool isActive) {
  // Cleared so that a click does nothing in Execute, even if the button held a player's mission
  // before.
  missionMst = {};
  GetObject().SetActive(isActive && !mission.Transition().empty());
}
void MissionTransitionButton::Execute(IMissionTransitionButtonEventHandler& controller) {
  if (missionMst) controller.OnMissionTransitionButtonClicked(*missionMst);
}

// --- The reward

void MissionDescriptionPopupRewardParts::Show(const MissionDescription& mission) {
  if (objectPartView) {
    objectPartView->SetObjectCountVisible(false);
    objectPartView->SetData(mission.objectType, mission.objectId, mission.num);
    objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
  } else {
    ShowPicture(mission);
  }
  // The qualified name is needed, since the member Show hides the function of the namespace.
  Mission::Show(missionDescriptionRewardIconImage, !objectPartView);
  // Without an icon view, ShowPicture has already decided about the background, so it is left
  // alone here.
  if (objectPartView) Mission::Show(missionDescriptionRewardIconBackgroundImage, false);
  missionDescriptionRewardNameText->SetText(mission.missionRewardObjectDic.ToText(false));
  GetObject().SetActive(true);
}

// Cards and figures fill the frame.
void MissionDescriptionPopupRewardParts::ShowPicture(const MissionDescription& mission) {
  missionDescriptionRewardIconImage->SetSprite(mission.rewardSprite);
  // These pictures take the size of the background, which is then hidden; others keep their size
  // and stand on it.
  const bool isWhole = ObjectModel::IsCardObject(mission.objectType) ||
                       ObjectModel::IsCharacterObject(mission.objectType) ||
                       ObjectModel::IsBattleCharacterMultiple(mission.objectType);
  Mission::Show(missionDescriptionRewardIconBackgroundImage, !isWhole);
  if (isWhole)
    missionDescriptionRewardIconImage->GetObject().GetTransform().SetSize(
        missionDescriptionRewardIconBackgroundImage->GetObject().GetTransform().Size());
}

// --- Both popups

void MissionDescriptionPopup::Fill(const MissionDescription& mission, const MissionAdditionalColumnConfig* column) {
  missionTitleValueText->SetText(mission.title);
  // Both parts are hidden first, because Show on the chosen one switches on only itself.
  Show(Rows().horizontalRewardParts, false);
  Show(Rows().verticalRewardParts, false);
  (column ? Rows().horizontalRewardParts : Rows().verticalRewardParts)->Show(mission);
  Rows().missionDescriptionText->SetText(mission.description);
  ShowText(Rows().missionRewardCautionText, {});
  ShowMissionAdditionalColumnConfig(column);
  // Reads what SetInfo decided. Without a way on, the close button moves to x = 0 and keeps its
  // height.
  if (missionTransitonButton->GetObject().IsActiveSelf()) return;
  Transform& close = closeButton->GetObject().GetTransform();  // alone, in the middle
  close.SetAnchoredPosition({0, close.AnchoredPosition().y});
}

void MissionDescriptionPopup::ShowMissionAdditionalColumnConfig(const MissionAdditionalColumnConfig* column) {
  Show(Rows().addMissionTitleImage, column);
  ShowText(Rows().missionExplanationText, column ? GetLocalizeText(column->explanationText) : "");
  const auto& callout = Rows().missionCalloutParts;
  // One non-empty string of the three is enough to show the callout.
  Show(callout, column && !(column->calloutText + column->resourceName + column->assetBundleName).empty());
  if (!column) return;
  callout->missionCalloutText->SetText(GetLocalizeText(column->calloutText));
  LoadCalloutIconSprite(column->resourceName, column->assetBundleName);
}

std::string MissionDescriptionPopup::GetLocalizeText(const std::string& origin) {
  int key = 0;
  // The whole string has to be a number: "1024" is a key, while "12 days" stops at the space and
  // is returned as it is. Empty text or a number too large for an int gives an error and so counts
  // as plain text too.
  const auto [end, error] = std::from_chars(origin.data(), origin.data() + origin.size(), key);
  const bool isKey = error == std::errc() && end == origin.data() + origin.size();
  return isKey ? LocalizationManager::Localize(key) : origin;
}

void MissionDescriptionPopup::LoadCalloutIconSprite(const std::string& resourceName,
                                                    const std::string& assetBundleName) {
  calloutIconLoad.Start(this, BossStoryAssetLoader::LoadBossStorySprite(resourceName, assetBundleName),
                        [this](const SpritePtr& icon) {
                          const auto& image = Rows().missionCalloutParts->missionCalloutIconImage;
                          // Without an icon the sprite and size stay as they were, but the image
                          // is enabled all the same. The native size depends on the sprite, so it
                          // is set last.
                          if (icon) image->SetSprite(icon);
                          image->SetEnabled(true);
                          if (icon) image->SetNativeSize();
                        });
}

// --- A player's

bool MissionDescriptionPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial || !initial->missionMst) return false;
  const MissionMstModel& mission = initial->missionMst;
  missionTransitonButton->SetInfo(mission, initial->isMissionTransitionButtonBasicActive);
  const auto& column = initial->additionalColumnConfig;
  Fill({*mission, initial->missionDescriptionRewardSprite}, column ? &*column : nullptr);
  ShowRankCaution(mission);
  return true;
}

void MissionDescriptionPopupParts::ShowRankCaution(const MissionMstModel& mission) {
  // A mission with either option names the reward of the moreThanLevel one. Without a twin the
  // caution stays hidden, as Fill left it.
  if (const auto twin = TwinForHighRanks(mission))
    ShowText(Rows().missionRewardCautionText,
             MissionDefine::MissionDescriptionRewardCautionText(
                 twin->optionObjectId, ObjectModel::GetObjectName(twin->objectType, twin->objectId)));
}

// --- A guild's

bool GuildMissionDescriptionPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial || !initial->guildMissionMst) return false;
  missionTransitonButton->SetInfo(initial->guildMissionMst, initial->isMissionTransitionButtonBasicActive);
  // Without a column the reward goes into the vertical part, and the explanation and the callout
  // are hidden.
  Fill({*initial->guildMissionMst, initial->guildMissionDescriptionRewardSprite}, nullptr);
  return true;
}

}  // namespace Varek::View::Mission
