/*
 * Turns a table of battle figures into six blocks of rows and shows those of one page at a time.
 * SetData fills all blocks at once, hidden ones too, so SetGvgUserResultTypeView can switch pages
 * without the table. Both go by a block's place in the list, which ties contents and pageOfBlock
 * to the order of the blocks.
 */
#include "game/view/gvg_result/GvgUserResultTypeView.h"

#include "game/global/language/TextKey.h"
#include "game/model/card/CardTypes.h"

namespace Varek::View::GvgResult {

namespace {

using More = GvgFigures::More;
using Deeds = GvgUserResultInfoModel;

struct Line {
  TextKey name;
  Deeds deeds;
};

constexpr TextKey damage{930332}, points{930160}, support{930333}, hindrance{930334}, recovery{20061};

// A kind of weapon that the server leaves out has done nothing.
std::vector<Line> ByWeapon(const std::vector<Deeds>& deeds) {
  // This order is the order of the rows, whatever the order of the entries in deeds. Each kind
  // gets its line, with default figures if it isn't found.
  constexpr std::array<std::pair<CardDetailType, int>, 5> kinds{{{CardDetailType::Sword, 20845},
                                                                 {CardDetailType::Hammer, 20846},
                                                                 {CardDetailType::Gun, 20847},
                                                                 {CardDetailType::Spear, 20848},
                                                                 {CardDetailType::Talisman, 20843}}};
  std::vector<Line> lines;
  for (const auto& [kind, name] : kinds) {
    const auto found = std::ranges::find(deeds, static_cast<int>(kind), &Deeds::cardDetailType);
    lines.push_back({{name}, found == deeds.end() ? Deeds() : *found});
  }
  return lines;
}

std::vector<Line> ByEffect(const Data::GvgOutBattle::GvgUserResultInfoBuffWeapon& deeds) {
  return {
      {{19834}, deeds.attack}, {{19840}, deeds.magicAttack}, {{19837}, deeds.defence}, {{19802}, deeds.magicDefence}};
}

// Indexed like the blocks: Attack has places 1 and 2, so damage and points show together. at()
// throws if there are more blocks than entries here.
constexpr std::array pageOfBlock{GvgUserResultType::Total,      GvgUserResultType::Attack,   GvgUserResultType::Attack,
                                 GvgUserResultType::Instrument, GvgUserResultType::Grimoire, GvgUserResultType::Stick};

}  // namespace

void GvgUserResultTypeView::SetData(const Data::GvgOutBattle::GvgUserResultInfoTable& table) {
  constexpr TextKey all{930321};
  const auto& total = table.total;
  // One entry for each block, in the order that pageOfBlock expects.
  const struct {
    TextKey heading;
    std::vector<Line> lines;
    More more = More::Nothing;
  } contents[]{{all,
                {{damage, total.damage},
                 {points, total.guildPoint},
                 {support, total.buff},
                 {hindrance, total.debuff},
                 {recovery, total.recovery}}},
               {damage, ByWeapon(table.attackWeapon.damage), More::Kills},
               {points, ByWeapon(table.attackWeapon.guildPoint)},
               {support, ByEffect(table.buffWeapon)},
               {hindrance, ByEffect(table.debuffWeapon)},
               {recovery, {{recovery, table.recoveryWeapon}}, More::Receivers}};
  for (size_t i = 0; i < blocks.size(); i++) {
    auto& block = *blocks[i];
    const auto& content = contents[i];
    block.headingText->SetText(content.heading());
    block.moreCaptionText->SetText(GvgFigures::CaptionOf(content.more));
    // Rows that the content doesn't need are switched off: the totals fill all five, the four
    // effects leave one unused and recovery leaves four.
    for (size_t place = 0; place < block.rows.size(); place++) {
      const bool isUsed = place < content.lines.size();
      block.rows[place]->GetObject().SetActive(isUsed);
      if (isUsed) block.rows[place]->Show(content.lines[place].name(), content.lines[place].deeds, content.more);
    }
  }
}

void GvgUserResultTypeView::SetGvgUserResultTypeView(GvgUserResultType type) {
  for (size_t i = 0; i < blocks.size(); i++) blocks[i]->GetObject().SetActive(pageOfBlock.at(i) == type);
  // The totals have no ranking to open: PagesOf in the ranking popup gives no pages for them.
  rankingButton->GetObject().SetActive(type != GvgUserResultType::Total);
}

}  // namespace Varek::View::GvgResult
