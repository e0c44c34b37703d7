// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/control/Dropdown.h"
#include "game/unseen/SampleValues.h"

// Early parts of the guilds' ranking. No screen has them.
namespace Varek::View::GuildRanking {

using Guild::ShowPicture;
using Guild::ShowValue;

// Holds a guild's row, the pager and the buttons that switch between two rankings. The setters
// take optional values and pass them to ShowValue or ShowPicture, which log an error and leave the
// view as it was when there is nothing to show. Each part's OnStart gives it a first state, so a
// value set before that is overwritten.
class GuildRankingGuildParts : public Component {
 public:
  using Value = std::optional<std::string>;

  void SetGuildRankValueText(const Value& value) { Set(*guildRankValueText, value); }
  void SetGuildNameValueText(const Value& value) { Set(*guildNameValueText, value); }
  void SetGuildPointValueText(const Value& value) { Set(*guildPointValueText, value); }
  void SetGuildMasterButtonText(const Value& value) { Set(*guildMasterButtonText, value); }
  void SetGuildMemberCountValueText(const Value& value) { Set(*guildMemberCountValueText, value); }
  // Doesn't go through Set, as ShowPicture itself treats an empty name like an absent one.
  void SetGuildRankImage(const Value& name) { ShowPicture(*guildRankImage, "Image/Varek/Item/", name); }
  void SetGuildMasterFavoriteKavriMemberImage(const Value& name) {
    ShowPicture(*guildMasterFavoriteKavriMemberImage, "Image/Varek/Card/", name);
  }

 private:
  // Turns an empty string into nullopt, so that ShowValue complains and the old text stays. The
  // pager's setter has no such step and shows an empty string as it is.
  static void Set(Text& view, const Value& value) { ShowValue(view, value && value->empty() ? std::nullopt : value); }
  void OnStart() override;

  WIRED(Text, guildRankValueText);
  WIRED(Text, guildNameValueText);
  WIRED(Text, guildPointValueText);
  WIRED(Text, guildMasterButtonText);
  WIRED(Text, guildMemberCountValueText);
  WIRED(Image, guildRankImage);
  WIRED(Image, guildMasterFavoriteKavriMemberImage);
};

class GuildRankingFooterParts : public Component {
 public:
  void SetGuildRankingFooterPagerValueText(const std::optional<std::string>& text) {
    ShowValue(*guildRankingFooterPagerValueText, text);
  }

 private:
  void OnStart() override;
  WIRED(Text, guildRankingFooterPagerValueText);
};

// Switches between the best guilds and the player's own.
class GuildRankingMenuButtonParts : public Component {
 public:
  void OnGuildRankingButton();

 private:
  // Counts as a first press: it shows the authored state of the flag and leaves the flag at the
  // opposite, ready for the first real press.
  void OnStart() override { OnGuildRankingButton(); }

  AUTHORED(bool, isGuildUpperLevelRanking, true);  // the next of both
  WIRED(SceneObject, guildUpperLevelRankingEnableButton);
  WIRED(SceneObject, guildUpperLevelRankingDisableButton);
  WIRED(SceneObject, guildMyselfRankingEnableButton);
  WIRED(SceneObject, guildMyselfRankingDisableButton);
  WIRED(Dropdown, GuildRankingDropDown);
  WIRED(Dropdown, PeriodDropDown);
};

}  // namespace Varek::View::GuildRanking
