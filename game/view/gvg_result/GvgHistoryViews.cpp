/*
 * Shows a past guild battle's log as rows of differing height, with a pager and the span of
 * minutes. GvgBattleHistoryView first picks the entries by member, then WriteRows gives each row
 * its text and measures it, and only then is the list told to lay itself out through CellSize and
 * CellAt. A change of the line filter repeats just the writing and measuring. HasLinesByGroup
 * decides whether an entry's lines are filtered and how the pages are numbered.
 */
#include "game/view/gvg_result/GvgHistoryViews.h"

#include "engine/data/Text.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgResult {

bool HasLinesByGroup() { return ContentsBlocker::Instance().IsContentAvailable("GvgResultRepair"); }

// --- An entry

std::string GvgHistoryList::GetReadableText(const GvgBattleHistoryRecord& entry,
                                            const GvgHistoryLogFilterValue& filter) {
  // Without groups there is one ready text per entry, and the filter has no effect on it.
  if (HasLinesByGroup()) return GetFilteredReadableText(entry.readableTextList, filter);
  return LocalizationManager::ReplaceLinebreaker(entry.readableText);
}

std::string GvgHistoryList::GetFilteredReadableText(const std::vector<ReadableText>& readableTextList,
                                                    const GvgHistoryLogFilterValue& filter) {
  constexpr int formerAssist = 2;  // as it was numbered before there were support skills
  const bool showsAll = !filter.HasChoice();
  const bool hasFormerGroups = !ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill);
  std::string text;
  for (const ReadableText& line : readableTextList) {
    // The former number for help is turned into AutoAssist, so that lines are matched against the
    // same group that the filter popup stores. Other groups pass unchanged.
    const int group = hasFormerGroups && line.group == formerAssist
                          ? static_cast<int>(GvgHistoryLogGroupType::AutoAssist)
                          : line.group;
    const bool isAlwaysShown = group == static_cast<int>(GvgHistoryLogGroupType::Default);
    // With no choice made, every line is shown. Otherwise lines of the Default group stay in
    // whatever was chosen, so an entry can keep some text even if none of its other groups is.
    if (showsAll || isAlwaysShown || filter.IsChosen(group)) text += line.text + "\n";
  }
  // Takes off the last line break, which HeightFor would count as one more line. For an empty or
  // blank text the search gives npos, npos + 1 is 0, and the whole text is erased.
  text.erase(text.find_last_not_of(" \t\r\n") + 1);
  return text;
}

void GvgHistoryList::SetUI(const GvgBattleHistoryRecord& entry, const std::string& text) {
  using enum Data::GvgOutBattle::GvgHistoryArtType;
  const auto type = static_cast<Data::GvgOutBattle::GvgHistoryArtType>(entry.artType);
  // Entries of these types show neither guild's image nor a player's name.
  const bool isNobodys = type == God || type == Plain;
  selfGuildImage->GetObject().SetActive(entry.isOwnGuild && !isNobodys);
  enemyGuildImage->GetObject().SetActive(!entry.isOwnGuild && !isNobodys);
  guildMemberUserName->SetText(isNobodys ? "" : WithoutEffect(entry.userName));
  const size_t none = gvgHistoryBatchImages.size();
  // An index into the four mark images. Art of the own guild gives 0 and of the enemy 1; a god of
  // the enemy gives 2 and of the own guild 3. Other types give 4, which matches no image, so the
  // loop hides them all.
  const size_t mark = type == Art ? (entry.isOwnGuild ? 0 : 1) : type == God ? (entry.isOwnGuild ? 3 : 2) : none;
  for (size_t i = 0; i < none; i++) gvgHistoryBatchImages[i]->GetObject().SetActive(i == mark);
  gvgTimeValueText->SetText(LocalizeUtils::WriteDay(ServerTime::GetConvertTimeFromJst(entry.actTime), "MM/dd HH:mm"));
  readableText->SetText(text);
}

// Short lines surely fit into the row; only others are laid out.
float GvgHistoryList::HeightFor(const std::string& text) {
  constexpr size_t surelyFits = 58;  // bytes
  const TextStyle& style = readableText->Style();
  const float width = readableText->GetObject().GetTransform().Size().x;
  // Measured once and kept. The difference between two lines and one is the true step from line to
  // line, spacing included, which the height of a single line need not be.
  if (lineHeight <= 0)
    lineHeight = TextLayout::PreferredSize("A\nA", style).y - TextLayout::PreferredSize("A", style).y;
  int lines = 0;
  // The comparison is <= so that an empty text still counts as one line. The last line has no
  // break after it; end is then the text's size and start goes past it, which ends the loop.
  for (size_t start = 0; start <= text.size();) {
    const size_t end = std::min(text.find('\n', start), text.size());
    lines++;
    if (end - start > surelyFits) {
      const float height = TextLayout::PreferredSize(text.substr(start, end - start), style, width).y;
      // The line was already counted once, so only its wrapped parts are added. With a line height
      // of 30, a laid-out height of 92 rounds to 3 lines and adds 2. Rounding absorbs small
      // differences in measuring.
      lines += std::max(0, static_cast<int>(std::round(height / lineHeight)) - 1);
    }
    start = end + 1;
  }
  // The row's own size already has room for one line, so three lines at 30 add 60.
  return GetObject().GetTransform().Size().y + lineHeight * static_cast<float>(std::max(0, lines - 1));
}

// --- The list

void GvgBattleHistoryView::SetUI(GvgBattleHistoryType type, const GvgHistoryVisibleGuildMemberValue& members) {
  rows.clear();
  for (size_t i = 0; i < gvgBattleHistoryModelList.size(); i++) {
    const auto& entry = gvgBattleHistoryModelList[i];
    // Arts are listed whoever used them; the choice of members applies to the other types. A row
    // keeps the index of its entry, so after SetData the rows must be made anew before they are
    // used.
    if (type == GvgBattleHistoryType::Art || members.Shows(entry.isOwnGuild, entry.userId)) rows.push_back({i});
  }
  // The note is for a choice that leaves nothing over, not for a log that was empty to begin with.
  noneMemberLogText->GetObject().SetActive(rows.empty() && !gvgBattleHistoryModelList.empty());
  // Must come before the list is reloaded, since CellSize hands out the heights measured here.
  WriteRows();
  parent->StopMovement();
  parent->Reload();
}

// The same entries stay listed, so the rows are kept and only their texts and heights are renewed.
void GvgBattleHistoryView::UpdateReadableText() {
  WriteRows();
  parent->Resize();
}

void GvgBattleHistoryView::WriteRows() {
  // Read once for the whole pass, so that the rows agree with one another.
  const auto filter = StoredValueBase::GetValue<GvgHistoryLogFilterValue>();
  for (Row& row : rows) {
    row.text = GvgHistoryList::GetReadableText(gvgBattleHistoryModelList[row.entry], filter);
    // The template does the measuring, so no cell has to exist for a row that is out of sight.
    row.height = gvgHistoryList->HeightFor(row.text);
  }
}

Ref<SceneObject> GvgBattleHistoryView::CellAt(ListView& list, int index) {
  const Row& row = rows[static_cast<size_t>(index)];
  const auto cell = list.TakeCell<GvgHistoryList>(gvgHistoryList);
  cell->SetUI(gvgBattleHistoryModelList[row.entry], row.text);
  return &cell->GetObject();
}

// --- Its pages

void GvgHistoryPagerParts::SetGvgHistoryPager(int pageNo, int totalPage, GvgBattleHistoryType type) {
  std::string text = std::to_string(pageNo) + "/" + std::to_string(totalPage);
  if (HasLinesByGroup()) {
    constexpr TextKey minutes{19820};
    const std::string unit = type == GvgBattleHistoryType::Art ? "" : minutes();
    // Pages are counted from the end of the battle: of 20 pages, page 1 is written as 20 and page
    // 20 as 1. Arts get no unit of minutes.
    text = std::to_string(totalPage + 1 - pageNo) + unit + " / " + std::to_string(totalPage) + unit;
  }
  Show(pageNo, totalPage, text);
}

void GvgHistoryScrollTimeParts::SetGvgHistoryScrollTimeView(int pageNo, int totalPage, GvgBattleHistoryType type) {
  const bool isWhole = type == GvgBattleHistoryType::Art;
  // A page covers one minute, the latest first. With 20 pages, page 1 goes from 19:00 to 20:00 and
  // page 20 from 0:00 to 1:00. Arts are not split by minutes and span the whole battle.
  startTimeText->SetText(std::to_string(isWhole ? 0 : totalPage - pageNo) + ":00");
  endTimeText->SetText(std::to_string(isWhole ? MinutesMax : totalPage - pageNo + 1) + ":00");
}

}  // namespace Varek::View::GvgResult
