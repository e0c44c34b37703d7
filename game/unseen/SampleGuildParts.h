// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/model/guild/GuildTopModels.h"

// Two early pages of a guild, which are filled with samples. No button leads to them.
namespace Varek::View::Guild {

// An event on a guild's history.
class GuildHistoryList : public Component {
 public:
  // Without a name or a detail, or with a negative mark, the row stays as it is.
  void SetGuildHistoryListView(int guildTitleNum, const std::string& eventNameValueString, DateTime eventDateTime,
                               const std::string& eventDetailValueString);

 private:
  WIRED(Text, eventNameValueText);
  WIRED(Text, eventDateTimeValueText);
  WIRED_LIST(SceneObject, guildTitleList, 3);  // marks, of which one shows
  WIRED(Text, eventDetailValueText);
};

class GuildHistoryListParts : public Component {
 public:
  void Initialize(const GuildTitleHistoryModel& model);
  void SetGuildCreatedTimeView(DateTime guildCreatedTime);

 private:
  WIRED_LIST(GuildHistoryList, guildHistoryList, 5);
  WIRED(Text, guildCreatedTimeValueText);
};

class GuildTacticsDescriptionParts : public Component {
 public:
  void SetGuildTacticsDescriptionWriteUserValueText(const std::optional<std::string>& name);
  void SetGuildTacticsDescriptionLastUpdateDayValueText(const std::optional<std::string>& day);
  void SetGuildTacticsDescriptionPlaceholder(const std::optional<std::string>& text);
  void SetGuildTacticsDescriptionText(const std::optional<std::string>& text);
  void SetGuildTacticsDescriptionCountValueText(const std::optional<std::string>& count,
                                                const std::optional<std::string>& max);
  void OnSetGuildTacticsDescriptionButton();  // between reading and writing
  void OnSetGuildTacticsDescription() const;

 private:
  void OnCreate() override;

  WIRED(Text, writeUserValueText);
  WIRED(Text, lastUpdateDayValueText);
  WIRED(Text, placeholderText);
  WIRED(Text, tacticsDescriptionText);
  WIRED(Text, countValueText);
  WIRED(Button, guildTacticsDescriptionEditButton);
  WIRED(Button, guildTacticsDescriptionSettingButton);
  bool isEdit = false;
};

}  // namespace Varek::View::Guild

namespace Varek::Controller::Guild {

// "GuildHistoryList"
struct GuildHistoryListInitialData {
  int guildDataId{};
};

}  // namespace Varek::Controller::Guild
