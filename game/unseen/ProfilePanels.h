// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/data/guild/GuildDataRecord.h"
#include "game/model/user/UserModel.h"
#include "game/unseen/ProfileSideButtons.h"

// Panels of profiles that no screen of the game places today.
namespace Varek::View::Profile {

class ProfileDataParts : public Component {
 public:
  static constexpr int PLAYER_ID_LENGTH = 11;  // with its separators

  void Initialize(const UserModel& user, const std::optional<GuildDataRecord>& guild, const std::string& jobName,
                  int jobLevel);
  void SetCardImage(const SpritePtr& sprite) { cardDetailImage->SetSprite(sprite); }

 private:
  WIRED(Text, userNameText);
  WIRED(Text, userLevelText);
  WIRED(Text, commentText);
  WIRED(Text, playerIdText);
  WIRED(Text, gvgTotalStatusText);
  WIRED(Text, jobStatusText);
  WIRED(Text, jobLevelText);
  WIRED(Text, guildStatusText);
  WIRED(Image, cardDetailImage);
  WIRED(Image, userNameIconImage);
  WIRED(ProfileGvgStatusViewButton, gvgStatusButton);
  WIRED(ProfileGuildEnterVisitButton, guildButton);
};

class JobCountParts : public Component {
 public:
  void Initialize() { SetJobCountValueText(2); }
  void SetJobCountValueText(int count);

 protected:
  void OnStart() override { Initialize(); }

 private:
  WIRED(Text, jobCountValueText);
};

// A guild's title with its words. Until it is told of one it shows a sample.
class GuildTitle : public Component {
 public:
  void SetGuildTitleView(const std::string& iconName, const std::string& name, const std::string& detail);

 protected:
  void OnStart() override;

 private:
  WIRED(Image, guildPositionIconImage);
  WIRED(Text, guildTitleNameValueText);
  WIRED(Text, guildTitleDetailValueText);
};

class AppealCardSelectionHeaderParts : public Component {
 public:
  void SetAppealCardCountValueText(std::optional<int> count, std::optional<int> max);
  void SetAppealCardRefineValueText(bool isOn) { appealCardRefineValueText->SetText(isOn ? "ON" : "OFF"); }
  void SetAppealCardSortingValueText() {}

 private:
  WIRED(Text, appealCardCountValueText);
  WIRED(Text, appealCardRefineValueText);
  WIRED(Text, appealCardSortingValueText);
};

}  // namespace Varek::View::Profile
