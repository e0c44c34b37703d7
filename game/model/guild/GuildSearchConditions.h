#pragma once
#include "engine/render/Sprite.h"
#include "game/data/bbs/BbsLanguageSelectValue.h"
#include "game/data/guild/GuildSearchRecords.h"

namespace Varek::Model::Guild {

// What a player wishes of a guild: GuildConditionsSearchDataModel{record}.
struct GuildConditionsSearchDataModel : GuildConditionsSearchRecord {
  std::vector<int> GvgTimeTypeArray() const { return ConvertTypeToArray(gvgTimeType); }
  std::vector<int> GuildRankArray() const { return ConvertTypeToArray(guildRankType); }

  static std::vector<int> ConvertTypeToArray(int type);  // a number from 1 as an index; none for 0
  static int ConvertListToBit(const std::vector<int>& indices);
  static std::vector<int> ConvertBitToList(int type, int listCount);  // bit i gives i
};

// What a guild wishes of a player.
using GuildConditionsUserSearchDataModel = GuildConditionsUserSearchRecord;

// What the popup of the conditions starts from.
struct GuildConditionsSearchModel {
  GuildConditionsSearchDataModel conditions;
  bool isOwnGuildHaveMasterAuthority{};
};

// Before the first search both give conditions of which none is chosen.
struct GuildConditionSearchDataRepository {
  static GuildConditionsSearchDataModel Get();
  static void Update(const GuildConditionsSearchRecord& conditions);
};
struct GuildConditionUserSearchDataRepository {
  static GuildConditionsUserSearchDataModel Get();
  static void Update(const GuildConditionsUserSearchRecord& conditions);
};

// The numbers of a stored text such as "1,3".
std::vector<int> LanguageCodesOf(const std::optional<std::string>& stored);

// Country and languages in the popup of a search: as it opened, and as they are being edited.
class GuildSearchFilter {
 public:
  using Languages = std::map<LanguageUserCode, bool>;

  void SetSearchDisplayCountryCode(int countryCode) { guildSearchDisplayCountryCode = countryCode; }
  void SetFilterTypeList(Languages languages) { selectValue.FiilterTypeList = std::move(languages); }

  int guildSearchCountryCode = -1, guildSearchDisplayCountryCode = -1;
  Languages guildSearchLanguageUserCodeDict;
  Data::Bbs::BbsLanguageSelectValue selectValue;
  SpritePtr guildSearchFlagImage;

 protected:
  void OpenWithCountry(int countryCode) { guildSearchCountryCode = guildSearchDisplayCountryCode = countryCode; }
  void OpenWithLanguages(const std::optional<std::string>& stored);
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildConditionSearchDataRepository;
using Model::Guild::GuildConditionsSearchDataModel;
using Model::Guild::GuildConditionsSearchModel;
using Model::Guild::GuildConditionUserSearchDataRepository;
}  // namespace Varek
