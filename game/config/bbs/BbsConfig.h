/*
 * Gathers the sizes and texts of the bulletin board. Titles that depend on a category are kept as
 * text numbers in maps and have to be localized by whoever looks them up. The other texts are
 * functions that localize on each call, so they aren't frozen in the language that was set at
 * startup.
 */
#pragma once
#include <map>

#include "game/data/bbs/BbsThreadCategoryType.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config {

// The bulletin board.
struct BbsConfig {
  using Category = Model::Bbs::BbsThreadCategoryType;

  // The reply sub-page below holds ten times this number, but nothing links the two constants.
  static constexpr int ItemCountInPage = 20;
  static constexpr int ItemCountInReplySubPage = 200;
  static constexpr float DefaultCellHeight = 300;
  static constexpr float DefaultThreadCellHeight = 145;
  static constexpr int ThreadTopCommentNewLineNum = 3;
  static constexpr const char* LanguageSelectPopupName = "BbsLanguageSelectPopupParts";

  // The numbers of texts.
  static inline const std::map<Category, int> threadTitleDic = {
      {Category::Strategy, 21204},  {Category::Recruitment, 21205},  {Category::Etc, 21206},
      {Category::Undefined, 21207}, {Category::GuildRecruit, 20172}, {Category::GuildJoin, 51714}};
  // Four categories share one text, and only the two guild ones have their own. A new category
  // needs an entry here and in threadTitleDic: a const map has no operator[], and at() throws for
  // a missing key.
  static inline const std::map<Category, int> newThreadInputTitleDic = {
      {Category::Strategy, 20408},  {Category::Recruitment, 20408},  {Category::Etc, 20408},
      {Category::Undefined, 20408}, {Category::GuildRecruit, 51777}, {Category::GuildJoin, 51778}};

  // Tells a player under monitoring that functions are restricted. The line break is part of the
  // text.
  static std::string RestrictedFuntion() {
    return LocalizationManager::Localize(21192, "監視対象ユーザーのため\r\n機能を制限しています。");
  }
  static std::string NoSearchWord() {
    return LocalizationManager::Localize(21193, "検索キーワードを入力してください。");
  }
  static std::string ThreadListRefineTitle() { return LocalizationManager::Localize(20148, "絞り込み"); }
  static std::string ThreadListRefineGroupTitle() { return LocalizationManager::Localize(50705, "言語"); }
  static std::string NewThreadLanguageSelectTitle() { return LocalizationManager::Localize(50706, "言語選択"); }
  // Uses the same text number as NewThreadLanguageSelectTitle(), so a new wording for 50706
  // changes both.
  static std::string NewThreadLanguageSelectGroupTitle() { return LocalizationManager::Localize(50706, "言語選択"); }
  // Warns that posting a new thread deletes the threads the player posted before.
  static std::string NewThreadWarning() {
    return LocalizationManager::Localize(51772, "※新しいスレッドを投稿すると過去に投稿したスレッドは削除されます。");
  }
  // For a player without a guild. CanNotPostNewThreadUnAuthorized() is for one who lacks the
  // rights of a guild master or sub-master.
  static std::string CanNotPostNewThreadNotJoinGuild() {
    return LocalizationManager::Localize(51775, "ギルドに所属していないため投稿できません。");
  }
  static std::string CanNotPostNewThreadUnAuthorized() {
    return LocalizationManager::Localize(51776, "ギルドマスターもしくはサブマスターの権限がないため投稿できません。");
  }
};

}  // namespace Varek::Config
