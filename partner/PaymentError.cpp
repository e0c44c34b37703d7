#include "partner/PaymentError.h"

#include <fmt/format.h>

namespace HolvetGameLib {
namespace {

// What players can do something about.
constexpr struct {
  int code;
  const char* message;
} messages[] = {
    {PaymentError::COMMON_INVALID_PARAMETER, "入力した引数が正しくありません。"},
    {PaymentError::COMMON_PAYMENT_INVALID_PARAMETER, "入力した引数が正しくありません。"},
    {PaymentError::COMMON_INVALID_USER_STATUS, "ユーザが無効になっています。"},
    {PaymentError::COMMON_PAYMENT_INACTIVATED_USER, "ユーザが無効になっています。"},
    {PaymentError::COMMON_MIGRATED_DEVICE, "引き継ぎ済みの端末のため使用できません。"},
    {PaymentError::COMMON_NETWORK_ERROR, "通信エラーが発生しました。"},
    {PaymentError::VERIFY_MIGRATION_CODE_NOT_EXIST, "引き継ぎコードが登録されていません。"},
    {PaymentError::VERIFY_MIGRATION_PASSWORD_NOT_EXIST, "引き継ぎパスワードが登録されていません。"},
    {PaymentError::VERIFY_MIGRATION_INCORRECT_PASSWORD, "引継ぎコードとパスワードの検証に失敗しました。"},
    {PaymentError::VERIFY_MIGRATION_LOCKED, "引継ぎコードとパスワードの検証失敗が規定回数に達しました。"},
    {PaymentError::VERIFY_MIGRATION_USER_ACCOUNT_PASSWORD, "アカウントまたはパスワードが一致しません。"},
    {PaymentError::VERIFY_MIGRATION_USER_ACCOUNT_LOCKED, "アカウントとパスワードの検証失敗が規定回数に達しました。"},
    {PaymentError::MIGRATION_USER_LOCKED, "引き継ぎがロックされています。"},
    {PaymentError::REGISTER_MIGRATION_ACCOUNT_INVALID_ACCOUNT, "アカウントのフォーマットが不正です。"},
    {PaymentError::COMMON_PAYMENT_UNDER_MAINTENANCE, "システムがメンテナンス中です。"},
    {PaymentError::QUERY_ORDER_EXCEEDED_MAX_AMOUNT, "課金上限を超過するため、購入できません。"},
    {PaymentError::QUERY_ORDER_EXCEEDED_MAX_GEM_BALAMCE, "ジェム残高を超過するため、購入できません。"},
    {PaymentError::QUERY_ORDER_NOT_SUPPORTED_COUNTRY, "サポートされていない国または通貨です。"},
    {PaymentError::QUERY_ORDER_EXPIRED_TICKET, "チケットは同一の特典権のチケットがまだ有効な為、購入できません。"},
    {PaymentError::QUERY_ORDER_TICKET_OVER_MAX_VALID_DAYS,
     "通算のチケット有効期間が180日を超えてしまう為、購入できません。"},
    {PaymentError::SUBMIT_DUPLICATE_PURCHASE_ID, "そのジェムはすでに付与済みです。"},
    {PaymentError::SUBMIT_FAMILY_DEFFERED, "その課金は保護者ユーザの許可待ちの状態です。"},
    {PaymentError::SUBMIT_CANCELED, "課金がキャンセルされました。"},
    {PaymentError::PAYMENT_NOT_PERMITTED, "端末の課金機能は使えません。"},
    {PaymentError::COMMON_PROCESSING_IS_PROGRESS, "すでに処理中です。"},
    {PaymentError::VERIFY_AGE_CONTRADICT_AGE_GROUP_BIRTHDAY, "指定した年齢帯と誕生日が合っていません。 "},
    {PaymentError::REGISTER_AGE_CONTRADICT_AGE_GROUP_BIRTHDAY, "指定した年齢帯と誕生日が合っていません。"},
    {PaymentError::REGISTER_AGE_UPDATE_MINOR_USER_BIRTHDAY, "未成年ユーザの誕生日は変更できません"},
};

const char* MessageOf(int code) {
  for (const auto& each : messages)
    if (each.code == code) return each.message;
  return nullptr;
}

}  // namespace

PaymentError PaymentError::Of(int code) {
  const auto level = MessageOf(code) ? ErrorLevelType::Warning : ErrorLevelType::Error;
  return PaymentError(Json::Object({{"error_code", code}, {"error_level", static_cast<int>(level)}}));
}

std::string PaymentError::ErrorMessage() const {
  const char* message = ErrorLevel() == ErrorLevelType::Warning ? MessageOf(ErrorCode()) : nullptr;
  if (message) return message;
  if (ErrorLevel() != ErrorLevelType::Error) return readAsString("error_message");
  return fmt::format("システムに内部エラーが発生しました。エラーコード:{}", ErrorCode());
}

}  // namespace HolvetGameLib
