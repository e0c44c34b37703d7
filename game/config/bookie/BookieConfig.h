/*
 * Supplies the betting screens with file names, popup names and texts. Texts come in two ways: by
 * number through TextKey, or through Words(), which looks a text up by its Japanese sentence and
 * then fills in the places {0} and {1}. Changing such a sentence, even by one character, changes
 * what is looked up, so its translations have to follow.
 */
#pragma once
#include "game/data/bookie/BookieBetType.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::Bookie {

// Names and texts of the bets on a guild event.
struct BookieConfig {
  static constexpr const char *movie1FilePath = "vuz/BetResultMovie1.zid", *movie2FilePath = "vuz/BetResultMovie2.zid";
  static constexpr const char *HowtoPlayPopupName = "BookieHowToPlayPopUp",
                              *BetConfirmPopupName = "BookieBetConfirmPopup";

  // Holds only numbers, which is why these can be constexpr. The text is fetched when the key is
  // called, as SuitName() does.
  static constexpr TextKey TicketText{20712}, BookieLoseResultText{22883}, BookieEventEndText{22888};

  // The rate arrives as finished text, such as "1.5" from RateText(), so the decimal sign already
  // suits the player's language.
  static std::string BookieBonusText(const std::string& end, const std::string& rate) {
    return Words("早期ボーナス投票期間は{0}まで【獲得メダル{1}倍】", end, rate);
  }
  static std::string BookieNoTicketText() { return Words("投票チケットがありません"); }
  static std::string BookieExecText() { return Words("投票しました。\n投票状況は投票内容のページで確認できます"); }
  static std::string BookieNoExecText() { return Words("投票出来ません。TOPへ戻ります"); }
  static std::string BookieResultFailureText() { return Words("投票結果を確認出来ませんでした"); }
  static std::string BookieEarlyEndTimeText() { return Words("早期投票は終了しています"); }
  // The voting hours, 5:00 to 19:59, are part of the sentence and not computed, so new hours need
  // a new sentence.
  static std::string BookieBetEndText() { return Words("投票は終了しました。5:00～19:59に投票できます"); }
  static std::string BookieRemainTimeText(const std::string& time) { return Words("本日の投票終了まであと{0}", time); }
  // Localizes twice: first the date pattern, so that a language can order month, day and time in
  // its own way, then the sentence that takes the date. In Japanese, 3 April 9:05 reads
  // "04月03日09時05分".
  static std::string BookieBetStartText(DateTime start) {
    return Words("{0}から投票可能です", start.ToString(Words("MM月dd日HH時mm分")));
  }
  static std::string BookieDetailTitleText() { return Words("投票内容"); }
  // The day is shown as passed, with nothing added, so callers count from 1 for the first day.
  static std::string BookieDetailTitleDayText(int day) { return Words("投票内容【{0}日目】", day); }
  static std::string BookieResultDayText(int day) { return Words("投票結果【{0}日目】", day); }
  static std::string DayText(int day) { return Words("{0}日目", day); }

  // As the player's language writes it: "1.5", "1,5".
  static std::string RateText(float rate) { return FormatNumber(rate, "0.##", ToStringExtand::PlayersCulture()); }
  // "Hearts" for 1.
  static std::string SuitName(int suit) { return TextKey{939020 + suit}(); }

 private:
  // Localizes before it fills in the arguments. The other way round, each day or time would make a
  // different sentence, and none of them would be found.
  template <class... Args>
  static std::string Words(const char* japanese, const Args&... arguments) {
    return Format(LocalizationManager::LocalizeScript(japanese), arguments...);
  }
};

}  // namespace Varek::Config::Bookie

namespace Varek {
using Config::Bookie::BookieConfig;
}  // namespace Varek
