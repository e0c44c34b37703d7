#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/ListView.h"
#include "game/data/gvg_out_battle/GvgBattleHistoryRecord.h"
#include "game/data/gvg_result/GvgHistoryValues.h"
#include "game/view/common/scroll/CommonPagerParts.h"

// The log of a past guild battle, page by page.
namespace Varek::View::GvgResult {

using Data::GvgOutBattle::GvgBattleHistoryRecord;
using Data::GvgOutBattle::GvgBattleHistoryType;
using Data::GvgOutBattle::ReadableText;

// Servers that keep the lines of an entry apart also page the log by minutes, and the player can choose from it.
bool HasLinesByGroup();

// An entry of the log.
class GvgHistoryList : public Component {
 public:
  // The lines that the player wishes to read.
  static std::string GetReadableText(const GvgBattleHistoryRecord& entry, const GvgHistoryLogFilterValue& filter);

  void SetUI(const GvgBattleHistoryRecord& entry, const std::string& text);
  // Of a row with this text. Hundreds of them are measured at once.
  float HeightFor(const std::string& text);

 private:
  static std::string GetFilteredReadableText(const std::vector<ReadableText>& readableTextList,
                                             const GvgHistoryLogFilterValue& filter);

  WIRED(Image, selfGuildImage);
  WIRED(Image, enemyGuildImage);
  WIRED(Text, guildMemberUserName);
  WIRED_LIST(Image, gvgHistoryBatchImages, 4);  // arts of both guilds, gods of the enemy and of the own guild
  WIRED(Text, gvgTimeValueText);
  WIRED(Text, readableText);
  float lineHeight{};
};

class GvgBattleHistoryView : public Component, public IListSource {
 public:
  void SetData(std::vector<GvgBattleHistoryRecord> entries) { gvgBattleHistoryModelList = std::move(entries); }
  void SetUI(GvgBattleHistoryType type, const GvgHistoryVisibleGuildMemberValue& members);
  void UpdateReadableText();  // the choice of lines has changed

  int CellCount(ListView&) override { return static_cast<int>(rows.size()); }
  float CellSize(ListView&, int index) override { return rows[static_cast<size_t>(index)].height; }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  struct Row {
    size_t entry;
    std::string text;
    float height{};
  };

  void OnCreate() override { parent->SetSource(this); }
  void WriteRows();

  WIRED(ListView, parent);
  WIRED_TEMPLATE(GvgHistoryList, gvgHistoryList);  // also measures
  WIRED(Text, noneMemberLogText);
  std::vector<GvgBattleHistoryRecord> gvgBattleHistoryModelList;
  std::vector<Row> rows;
};

class GvgHistoryPagerParts : public Common::PagerCounter<Common::PagerPrevArrowButton, Common::PagerNextArrowButton> {
 public:
  void SetGvgHistoryPager(int pageNo, int totalPage, GvgBattleHistoryType type);
};

// From which minute of the battle to which the page goes.
class GvgHistoryScrollTimeParts : public Component {
 public:
  static constexpr int MinutesMax = 20;  // of a battle

  void SetGvgHistoryScrollTimeView(int pageNo, int totalPage, GvgBattleHistoryType type);

 private:
  WIRED(Text, startTimeText);
  WIRED(Text, endTimeText);
};

}  // namespace Varek::View::GvgResult
