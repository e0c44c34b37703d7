/*
 * Gathers the bulletin board's fixed sizes and its texts. The two maps lead from a thread category
 * to the number of a text, which the caller still has to look up, while the static methods give
 * the finished text by way of Localized.
 */
#pragma once
#include <map>

#include "game/global/LocalizationManager.h"
#include "game/model/bbs/BbsThreadCategoryType.h"

namespace Varek::Config {

// The bulletin board.
struct BbsConfig {
  using Category = Model::Bbs::BbsThreadCategoryType;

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
  // Needs the same categories as threadTitleDic. Both maps are const, so operator[] is not
  // available: a category without a row makes at() throw and find() return end(). Four categories
  // share 20408 and only the two guild ones differ.
  static inline const std::map<Category, int> newThreadInputTitleDic = {
      {Category::Strategy, 20408},  {Category::Recruitment, 20408},  {Category::Etc, 20408},
      {Category::Undefined, 20408}, {Category::GuildRecruit, 51777}, {Category::GuildJoin, 51778}};

  static std::string RestrictedFuntion() {
    return Localized(21192, "監視対象ユーザーのため\r\n機能を制限しています。");
  }
  static std::string NoSearchWord() { return Localized(21193, "検索キーワードを入力してください。"); }
  static std::string ThreadListRefineTitle() { return Localized(20148, "絞り込み"); }
  static std::string ThreadListRefineGroupTitle() { return Localized(50705, "言語"); }
  static std::string NewThreadLanguageSelectTitle() { return Localized(50706, "言語選択"); }
  // Shares number 50706 with the title above, so a new wording of that text changes both places.
  static std::string NewThreadLanguageSelectGroupTitle() { return Localized(50706, "言語選択"); }
  static std::string NewThreadWarning() {
    return Localized(51772, "※新しいスレッドを投稿すると過去に投稿したスレッドは削除されます。");
  }
  static std::string CanNotPostNewThreadNotJoinGuild() {
    return Localized(51775, "ギルドに所属していないため投稿できません。");
  }
  static std::string CanNotPostNewThreadUnAuthorized() {
    return Localized(51776, "ギルドマスターもしくはサブマスターの権限がないため投稿できません。");
  }

 private:
  // The one way to the texts for all the methods above. Each hands over the number together with
  // the Japanese wording, so the two must be changed as a pair.
  static std::string Localized(int key, std::string_view japanese) {
    return LocalizationManager::Localize(key, japanese);
  }
};

}  // namespace Varek::Config
