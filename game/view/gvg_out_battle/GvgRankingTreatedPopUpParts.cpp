/*
 * Fills a popup from the GvgRankingTreatedInitialData it is opened with. SetData looks up the last
 * battle in the schedule by its id, shows that battle's place and start time, and then adds a
 * RankingParts row for every entry of selfRank. Other kinds of initial data are refused with false
 * before any text is touched.
 */
#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/ui/control/ScrollView.h"
#include "game/global/InputFilter.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/Copies.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gvg_out_battle/GvgRankingInitialData.h"

namespace Varek::View::GvgOutBattle {

using Data::GvgOutBattle::GvgScheduleRecord;
using Data::GvgOutBattle::SelfRankVarekRecord;

class RankingParts : public Component {
 public:
  void SetRankingParts(const SelfRankVarekRecord& place) {
    constexpr TextKey number{51167};
    // Two conditions send a name through LocalizeScript: the player's language isn't Japanese, and
    // IsJapanese accepts the name. Otherwise it shows just as it came.
    const bool isTranslated =
        LocalizationManager::Language() != LanguageType::JP && InputFilter::IsJapanese(place.typeName);
    typeName->SetText(isTranslated ? LocalizationManager::LocalizeScript(place.typeName) : place.typeName);
    selfRankValue->SetText(number(ToStringExtand::ToStringWithComma(place.rank)));
    totalRankValue->SetText(number(ToStringExtand::ToStringWithComma(place.total)));
  }

 private:
  WIRED(Text, typeName);
  WIRED(Text, selfRankValue);
  WIRED(Text, totalRankValue);
};

class GvgRankingTreatedPopUpParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override {
    const auto* given = data.As<GvgRankingTreatedInitialData>();
    if (!given) return false;
    // These are references into the given data, so nothing is copied; they are good for as long as
    // the data is.
    const auto& [schedule, lastGvgDataId] =
        std::tie(given->gvgOutBattleTopModel.gvgSchedule, given->gvgOutBattleTopModel.lastGvgDataId);
    const auto last = std::ranges::find(schedule, lastGvgDataId, &GvgScheduleRecord::gvgDataId);
    if (last != schedule.end()) {
      // Places count from one: a battle found at index 2 of the schedule shows as 3. If no entry
      // has the id, this step and the time are skipped, yet the rows are still added.
      SetGvgCountNumValueText(static_cast<int>(last - schedule.begin()) + 1);
      SetGvgTimeValueText(last->convertedBattleStartTime());
    }
    for (const auto& place : given->gvgOutBattleTopModel.selfRank)
      Common::AddCopy(rankingParts, RankingPartsList->Content().Get())->SetRankingParts(place);
    return true;
  }

  void SetGvgCountNumValueText(int number) {
    constexpr TextKey isCounted{51276};
    // A number below 1 is logged and the text stays as it was.
    if (number < 1) return Log::Error("値が存在しない");
    gvgResultRankingTreatedValueText->SetText(isCounted(number));
  }
  void SetGvgTimeValueText(DateTime time) {
    gvgTimeValueText->SetText(time.ToString(LuskoCommon::DateUtil::GetFullDateFormat(LocalizationManager::Language())));
  }

 private:
  WIRED(Text, gvgResultRankingTreatedValueText);
  WIRED(Text, gvgTimeValueText);
  WIRED(ScrollView, RankingPartsList);
  WIRED_TEMPLATE(RankingParts, rankingParts);
  WIRED(HidePagePopupButton, closeButton);
};
PREFAB("Popup/GvgTop/GvgRankingTreatedPopUpParts", GvgRankingTreatedPopUpParts);

}  // namespace Varek::View::GvgOutBattle
