/*
 * Builds the strings that the shooting gallery shows and picks the movie for a draw. Most texts
 * take the same path: the template is localized while it still holds its {0}, and the value is
 * filled in afterwards, so that the lookup sees the same words whatever the number. Colours are
 * wrapped round the finished piece by ViewDefine::ColorText. The functions keep no state and can
 * be called in any order; a result or colour index outside the known ones is logged as a warning.
 */
#include "game/config/shooting_gacha/ShootingGachaDefine.h"

#include "engine/core/Log.h"
#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::ShootingGacha {

namespace {

constexpr TextKey resultPointGetStr{20724};

// The colour depends on equality: with a most of 500, 500 comes back red and 499 as bare digits.
// Both are written without the commas that GetNumberString adds.
std::string InRedWhenFull(int points, int most) {
  const std::string number = std::to_string(points);
  return points == most ? ShootingGachaDefine::GetRedString(number) : number;
}

}  // namespace

const char* ShootingGachaDefine::MoviePathOf(ShootingGachaType type, int resultType) {
  static constexpr const char* ofSingle[] = {movie1FilePath, movie2FilePath, movie3FilePath, movie4FilePath};
  // Decided before the result is looked at, so a multiple draw has one movie whatever resultType
  // holds, and no warning is logged for it.
  if (type == ShootingGachaType::Multi) return SuperBeltConveyorFilePath;
  // Results count from 1 and the array from 0: result 3 reads ofSingle[2], which is
  // movie3FilePath.
  if (resultType >= 1 && resultType <= 4) return ofSingle[resultType - 1];
  Log::Warning("bad result type : {}", resultType);
  // The caller has to test for null before it uses the path.
  return nullptr;
}

std::string ShootingGachaDefine::GetDateString(DateTime endTime) {
  return endTime.ToString(shootingGachaEndTimeFormat);
}
std::string ShootingGachaDefine::GetEventDateString(DateTime endTime) {
  return Format(LocalizationManager::LocalizeScript("開催期間 {0}まで"), GetDateString(endTime));
}
std::string ShootingGachaDefine::GetTicketPossessionString(int ticketNum) {
  return Format(LocalizationManager::LocalizeScript("所持数：{0}枚"), GetNumberString(ticketNum));
}

std::string ShootingGachaDefine::shootingGachaGuildSharePointNotJoinGuildStr() {
  return LocalizationManager::LocalizeScript("所属ギルド特等pt：未所属のため獲得できません");
}
std::string ShootingGachaDefine::GetGuildSharePointString(int currentTicketNum, int maxCurrentNum) {
  // The colour covers the current points alone. For 500 of 500 the first number is red while
  // "/500pt" keeps the label's own colour.
  return fmt::format("{}/{}pt", InRedWhenFull(currentTicketNum, maxCurrentNum), maxCurrentNum);
}
std::string ShootingGachaDefine::GetGuildSharePointTopString(int currentTicketNum, int maxCurrentNum) {
  return Format(LocalizationManager::LocalizeScript("所属ギルド特等pt：{0}"),
                GetGuildSharePointString(currentTicketNum, maxCurrentNum));
}
std::string ShootingGachaDefine::GetGuildSharePointRewardString(int currentTicketNum, int maxCurrentNum) {
  return InRedWhenFull(currentTicketNum, maxCurrentNum);
}

std::string ShootingGachaDefine::GetRedString(const std::string& str) { return ViewDefine::ColorText(str, "B42F00"); }
std::string ShootingGachaDefine::GetColorString(const std::string& str, const std::string& color) {
  return ViewDefine::ColorText(str, color);
}
std::string ShootingGachaDefine::GetYellowString(const std::string& str) {
  return ViewDefine::ColorText(str, "e0ca81");
}
std::string ShootingGachaDefine::GetResultRedString(const std::string& str) {
  return ViewDefine::ColorText(str, LabelRedColorHexidecimal);
}
std::string ShootingGachaDefine::GetNumberString(int number) { return ToStringExtand::ToStringWithComma(number); }
// The commas go in first, because they need the number, while the colour markup turns it into
// text.
std::string ShootingGachaDefine::GetNumberRedString(int number) { return GetRedString(GetNumberString(number)); }
std::string ShootingGachaDefine::GetNumberOrangeString(int number) {
  return ViewDefine::ColorText(GetNumberString(number), LabelOrangeColorHexidecimal);
}

std::string ShootingGachaDefine::GetColor(int indice) {
  switch (indice) {
    case 0: return LabelGrayColorHexidecimal;
    case 1: return LabelRedColorHexidecimal;
    case 2: return LabelYellowColorHexidecimal;
    // An unknown index still yields a usable colour code, so callers needn't check for an empty
    // one.
    default: Log::Warning("bad shooting gacha indice : {}", indice); return "E0D8CB";
  }
}

std::string ShootingGachaDefine::GetExecConfirmPopupUpperString(int ticketNum, int gachaCount) {
  // Makes two lines. With 10 tickets for 10 draws the first says that 10 tickets will be used, and
  // the second starts with the count 10 directly before the question. The tickets get commas, the
  // count doesn't.
  return fmt::format("{}\n{}{}",
                     Format(LocalizationManager::LocalizeScript("チケットを{0}枚消費して"), GetNumberString(ticketNum)),
                     gachaCount, LocalizationManager::LocalizeScript("ガチャを引きますか？"));
}
std::string ShootingGachaDefine::shootingGachaExecConfirmPopupDown1Str() {
  return LocalizationManager::LocalizeScript("【現在の命中率設定】");
}
std::string ShootingGachaDefine::shootingGachaExecConfirmPopupDown2Str() {
  // The {0} isn't filled in here. The caller has to put the hit rate in before showing the text.
  return LocalizationManager::LocalizeScript("各当たりアイテムの命中率は{0}です。");
}

std::string ShootingGachaDefine::GetHistoryString(int max) {
  return Format(LocalizationManager::LocalizeScript("※最新の{0}件が表示されます。"), GetNumberString(max));
}

std::string ShootingGachaDefine::GetResultTypeName(int resultType) {
  // A number that matches no case falls out of the switch to the warning below. With no default, a
  // compiler can point out a result type added later without a name.
  switch (static_cast<ResultType>(resultType)) {
    case ResultType::Best1: return LocalizationManager::LocalizeScript("特等");
    case ResultType::Best2: return LocalizationManager::LocalizeScript("1等");
    case ResultType::Best3: return LocalizationManager::LocalizeScript("2等");
    case ResultType::Fail: return LocalizationManager::LocalizeScript("ハズレ");
  }
  Log::Warning("bad result type : {}", resultType);
  return "";
}
std::string ShootingGachaDefine::GetResultTypeString(int resultType) {
  const std::string name = GetResultTypeName(resultType);
  // An unknown result stays empty here too, instead of becoming a heading with empty brackets. The
  // warning has already been logged by GetResultTypeName.
  return name.empty() ? "" : fmt::format("<size=32>【 {} 】</size>", name);
}
std::string ShootingGachaDefine::GetResultPointGetString(int resultPoint) {
  // Works from the inside out: the points are coloured, then set into the text, and line breaks
  // are replaced last, on the complete sentence.
  return LocalizationManager::ReplaceLinebreaker(resultPointGetStr(GetRedString(std::to_string(resultPoint))));
}
std::string ShootingGachaDefine::GetRewardGetString(const std::string& rewardName) {
  return Format(LocalizationManager::LocalizeScript("{0}を\n獲得しました。"), rewardName);
}
std::string ShootingGachaDefine::GetGoldRewardGetString(int num) {
  return Format(LocalizationManager::LocalizeScript("{0}ゴールドを\n獲得しました。"), num);
}
std::string ShootingGachaDefine::GetCrystalRewardGetString(int num) {
  return Format(LocalizationManager::LocalizeScript("魔晶石×{0}を\n獲得しました。"), num);
}

}  // namespace Varek::Config::ShootingGacha
