/*
 * Supplies the wording for lists of friends, followers and blocked users, along with the numbering
 * of those lists and of their sorting. Each text is looked up through LocalizationManager when its
 * method is called, so a caller that keeps the string keeps the language of that moment. The two
 * order arrows bypass that lookup.
 */
#pragma once
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config::Friend {

// The words of friendship.
struct FriendConfig {
  // Counts from 1, so Follow is 1 and Recommend is 5. Inserting a value in the middle renumbers
  // those after it.
  enum class FriendListExtensionMstId { Follow = 1, Follower, FollowerDeleted, Block, Recommend };
  enum class FriendSortingType { AddTime, LoginTime, Level, TotalPower, AttackPower, DefencePower };
  enum class FriendOrderType { Ascending, Descending };

  static std::string GetFriendSortingType(FriendSortingType type) {
    // Indexed by the enum's own value: AddTime is 0 and takes the first label, TotalPower is 3 and
    // takes the fourth. A new sorting type needs its label at the same position.
    static constexpr const char* labels[] = {"登録日", "ログイン期間", "コーチLv.", "戦闘力", "攻撃力", "防御力"};
    return Text(labels[static_cast<int>(type)]);
  }
  static std::string GetFriendOrderType(FriendOrderType type) { return type == FriendOrderType::Ascending ? "▲" : "▼"; }

  static std::string UnblockConfirmMessage() {
    return Text("차단을 해제하시겠습니까?\n추후 검색을 통해 다시 차단하실 수 있습니다.");
  }
  static std::string UnblockMessage() { return Text("ブロック解除しました。"); }
  static std::string FriendDeleteConfirmMessage() { return Text("フレンドを解除しますか？"); }
  static std::string FriendDeleteMessage() { return Text("フレンドを解除しました。"); }
  static std::string RegistFriendConfirmMessage() { return Text("フレンドに登録しますか？"); }
  static std::string RegistFriendMessage() { return Text("フレンド承認しました。"); }
  static std::string FollowerDeleteConfirmMessage() { return Text("フォロワーを削除しますか？"); }
  static std::string FollowerDeleteMessage() { return Text("フレンドを削除しました。"); }
  static std::string SearchFriendErrorMessage() { return Text("コーチIDは数字9文字を入力してください。"); }
  static std::string FriendPassErrorMessage() { return Text("フレンドパスは数字5文字を入力してください。"); }
  static std::string FriendPassInputTitle() { return Text("フレンドのフレパスナンバー入力"); }

 private:
  static std::string Text(const char* words) { return LocalizationManager::LocalizeScript(words); }
};

}  // namespace Varek::Config::Friend
