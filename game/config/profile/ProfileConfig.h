/*
 * Gathers the length limits, the price of a rename and the figure's placement together with the
 * messages for renaming, following, blocking and inviting. Each message function hands its
 * Japanese wording to LocalizeScript through Text. Several return only the tail of a sentence, so
 * the caller has to put a number or a player's name in front.
 */
#pragma once
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config::Profile {

// Limits and words of profiles. What a new name costs is said by the popup that asks for it.
struct ProfileConfig {
  static constexpr int PlayerIdLength = 9, UserNameLength = 10, UserNameCoin = 400, CommentLength = 100;

  // Where a player's figure stands.
  static constexpr const char *SpineName = "SpineCharacter", *SpineCamera = "MainUI";
  static constexpr float SpinePositionX = -2.5f, SpinePositionY = -3.5f, SpinePositionZ = 0;
  static constexpr float SpineSizeX = 0.5f, SpineSizeY = 0.5f, SpineSizeZ = 1;

  // Starts in mid-sentence: with UserNameLength in front it asks for input of at most 10
  // characters. The comment's placeholder has the same words and needs CommentLength instead.
  static std::string EditUserNamePlaceholderMessage() { return Text("文字以内で入力してください。"); }
  static std::string EditCommentPlaceholderMessage() { return Text("文字以内で入力してください。"); }
  static std::string EditUserNameConfirmMessage() { return Text("クリスタルを消費して名前を変更しますか？"); }
  static std::string BlockFailedMessage() { return Text("フォローしているためブロックに失敗しました。"); }
  static std::string FollowFailedMessage() { return Text("フォローに失敗しました。"); }
  // The player's name goes directly before this text, which opens with the polite suffix and then
  // breaks the line.
  static std::string FollowConfirmMessage() { return Text("さんを\r\nフォローしますか？\r\n"); }
  static std::string FollowDeleteConfirmMessage() { return Text("さんを\r\nフォロー解除しますか？\r\n"); }
  static std::string BlockConfirmMessage() { return Text("さんを\r\nブロックしますか？\r\n"); }
  static std::string UnBlockConfirmMessage() { return Text("さんを\r\nブロック解除しますか？\r\n"); }
  static std::string GuildInviteConfirmMessage() { return Text("さんを\r\n勧誘しますか？\r\n"); }
  static std::string EditUserNameErrorMessage() { return Text("文字が入力されていない為、変更できませんでした。"); }
  static std::string NotEditUserNameErrorMessage() { return Text("名前が変更されていません。"); }

 private:
  // The Japanese sentence itself is the argument of the lookup, so editing a literal above changes
  // what is looked up.
  static std::string Text(const char* words) { return LocalizationManager::LocalizeScript(words); }
};

}  // namespace Varek::Config::Profile
