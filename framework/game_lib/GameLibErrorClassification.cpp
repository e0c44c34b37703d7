/*
 * Translates an error code of the partner library into what can be done about it, why it happened
 * and what to tell the player. GetPaymentErrorModel looks the code up in a constant table for its
 * category and reason, then InstructionFor turns the category into the player's text. Codes with
 * the same remedy therefore share one text, except for the network error, which has its own. A
 * code that the table lacks counts as a ServerError, so the caller gets a usable model for it too.
 * No state is changed, and the order of calls doesn't matter.
 */
#include "framework/game_lib/GameLibErrorClassification.h"

#include <algorithm>

namespace Korvo::GameLib {

using HolvetGameLib::PaymentError;
using enum GameLibErrorCategory;

namespace {

// One row of the table. The reason points to a string literal, so a row owns nothing and can be a
// compile-time constant; the model copies the text into its own std::string.
struct Error {
  int code;
  GameLibErrorCategory category;
  const char* reason;
};

// Searched from the top by code, so the order of rows has no effect as long as each code stands
// once; of two rows with one code, the first would win. The category is chosen per code and can't
// be told from the reason: a closed app is an ImplError when an order is made but a ServerError
// when a purchase alert is queried, with the same words. A code without a row here is reported as
// unknown.
constexpr Error errors[] = {
    {PaymentError::COMMON_INVALID_PARAMETER, ValidationError, "引数が、APIで受け付けない型または範囲外の値である。"},
    {PaymentError::COMMON_MISSING_PARAMETER, ImplError, "必要な引数が欠損している。"},
    {PaymentError::COMMON_APP_VERSION_IS_OLD, OldVersionAppError,
     "アプリのバージョンが古くバージョンアップが必要である。"},
    {PaymentError::COMMON_INVALID_SIGNATURE, ClientError, "signatureの値が不正である。"},
    {PaymentError::COMMON_INVALID_SERVER_INFO, ClientError, "$_SERVERの値が不正である。"},
    {PaymentError::COMMON_INVALID_AUTHORIZATION_HEADER, ClientError, "Authorizationヘッダが不正である。"},
    {PaymentError::COMMON_INVALID_JSON, ClientError, "jsonの書式が不正である。"},
    {PaymentError::COMMON_INVALID_HTTP_METHOD, ClientError, "APIで受け付けないHTTP methodである。"},
    {PaymentError::COMMON_INVALID_GAMELIB_HEADER, ClientError, "X-GAMELIB-HEADERが不正である。"},
    {PaymentError::COMMON_AUTHORIZE_APP_ERROR, Retriable, "Application認証中にサーバエラーが発生した。"},
    {PaymentError::COMMON_AUTHORIZE_USER_ERROR, Retriable, "User認証にサーバエラーが発生した。"},
    {PaymentError::COMMON_AUTHORIZE_SERVER_ERROR, Retriable, "Server認証にサーバエラーが発生した。"},
    {PaymentError::COMMON_ALREADY_RECIEVED_SAME_REQUEST, Wait, "5分以内に同じリクエストを送信した。"},
    {PaymentError::COMMON_INVALID_USER_STATUS, InvalidUser, "ユーザが無効になっている。"},
    {PaymentError::COMMON_NOT_EXIST_USER, Reboot, "ユーザが存在しない。"},
    {PaymentError::COMMON_INVALID_BODY_HASH, ClientError, "body hashの値が不正である。"},
    {PaymentError::COMMON_INVALID_APPLICATION_STATUS, ServerError, "アプリケーションが無効になっている。"},
    {PaymentError::COMMON_NOT_EXIST_APPLICATION, ServerError, "アプリケーションが存在しない。"},
    {PaymentError::COMMON_INTERNAL_SERVER_ERROR, Retriable, "内部設定が不正である。"},
    {PaymentError::COMMON_MIGRATED_DEVICE, ResetAuth, "引継ぎ済みの端末である。"},
    {PaymentError::COMMON_NETWORK_ERROR, Retriable, "通信エラーが発生した"},
    {PaymentError::COMMON_OAUTH_SIGNATURE_ERROR, ClientError, "不正OAuth署名を検知した"},
    {PaymentError::COMMON_MISSING_OAUTH_PRIVATE_KEY, ImplError, "OAuth認証用の秘密鍵がない（普段はiOS復元直後の状態）"},
    {PaymentError::COMMON_JSON_PARSING_ERROR, ClientError, "レスポンスのJSONパースに失敗した"},
    {PaymentError::COMMON_PAYMENT_INVALID_PARAMETER, ValidationError,
     "引数が、APIで受け付けない型または範囲外の値である"},
    {PaymentError::COMMON_PAYMENT_MISSING_PARAMETER, ImplError, "必要な引数が欠損している。"},
    {PaymentError::COMMON_PAYMENT_API_TOKEN_CHECK_ERROR, ClientError,
     "Payment API Tokenチェックでエラーと判定された。"},
    {PaymentError::COMMON_PAYMENT_INVALID_REGION, RegionOutOfService, "サービス提供地域外からのアクセスである。"},
    {PaymentError::COMMON_PAYMENT_INVALID_SCHEME, ClientError, "受け付けていないURIスキームである。"},
    {PaymentError::COMMON_PAYMENT_UNDER_MAINTENANCE, Maintenance, "メンテナンス中。"},
    {PaymentError::COMMON_PAYMENT_INACTIVATED_USER, InvalidUser, "ユーザが無効になっている。"},
    {PaymentError::COMMON_PROCESSING_IS_PROGRESS, Reboot, "すでに処理中です。。"},
    {PaymentError::COMMON_INTERNAL_CLIENT_ERROR, ClientError, "端末内部設定が不正である。"},
    {PaymentError::AUTHORIZE_ERROR, ClientError, "認証に失敗した"},
    {PaymentError::QUERY_XUID_OVER_MAX_RETRY_COUNT, ServerError,
     "(iOSのみ)x_uid, x_app_idの取得失敗がリトライ回数上限に達した"},
    {PaymentError::QUERY_XUID_ERROR, ServerError, "x_uid, x_app_idの取得に失敗した"},
    {PaymentError::REGISTER_XUID_ERROR, Reinstall, "x_uidの登録に失敗した"},
    {PaymentError::REGISTER_XUID_REGISTERED_UUID_XUID, Reinstall, "uuidとx_uidの組み合わせが登録済みである"},
    {PaymentError::REGISTER_XUID_REGISTERED_UUID, Reinstall, "uuidが別のx_uidで登録済みである"},
    {PaymentError::REGISTER_XUID_REGISTERED_AS_OTHER_UUID, Reinstall, "x_uidが別のuuidで登録済みである"},
    {PaymentError::REQUEST_MIGRATION_CODE_ERROR, ServerError, "引継ぎコードの取得に失敗した"},
    {PaymentError::REQUEST_MIGRATION_CODE_CAN_NOT_RENEW, ServerError,
     "引継ぎコードを更新できない（パスワードなしが設定されている状態でrenew=1に指定された）"},
    {PaymentError::REQUEST_MIGRATION_PASSWORD_ERROR, Retriable, "引継ぎパスワードの登録に失敗した"},
    {PaymentError::REQUEST_MIGRATION_PASSWORD_CODE_NOT_EXIST, ServerError, "引継ぎコードが生成されていない"},
    {PaymentError::VERIFY_MIGRATION_ERROR, ServerError, "引継ぎコードとパスワードの検証に失敗した"},
    {PaymentError::VERIFY_MIGRATION_CODE_NOT_EXIST, ClientError, "引継ぎコードが生成されていない"},
    {PaymentError::VERIFY_MIGRATION_PASSWORD_NOT_EXIST, ValidationError, "引継ぎパスワードが登録されていない"},
    {PaymentError::VERIFY_MIGRATION_INCORRECT_PASSWORD, ValidationError, "引継ぎコードとパスワードの検証に失敗した"},
    {PaymentError::VERIFY_MIGRATION_LOCKED, ExpireToken,
     "同一migration_codeに対するパスワード失敗が規定回数に達して、migration_codeがロックされた"},
    {PaymentError::VERIFY_MIGRATION_USER_ACCOUNT_ERROR, ServerError, "サーバー側で何らかの問題が発生した場合"},
    {PaymentError::VERIFY_MIGRATION_USER_ACCOUNT_PASSWORD, ValidationError, "アカウントまたはパスワードが一致しない"},
    {PaymentError::VERIFY_MIGRATION_USER_ACCOUNT_LOCKED, ExpireToken,
     "同一extra_accountに対するパスワード失敗が規定回数(3時間で5回)に達し、アカウントがロックされている場合"},
    {PaymentError::MIGRATION_ERROR, ServerError, "引継ぎに失敗した"},
    {PaymentError::MIGRATION_INCORRECT_TOKEN, ExpireToken, "migration_tokenが不正である"},
    {PaymentError::MIGRATION_EXPIRED_TOKEN, ExpireToken, "migration_tokenが有効期限切れ"},
    {PaymentError::MIGRATION_USER_LOCKED, ExpireToken, "引継ぎがロックされている"},
    {PaymentError::UPDATE_USER_TOKEN_ERROR, ServerError, "ユーザートークンの更新に失敗した"},
    {PaymentError::UPDATE_USER_TOKEN_INVALID_USER, ServerError, "ユーザートークンを更新するユーザーが不正である"},
    {PaymentError::UPDATE_USER_TOKEN_KEY_GEN_FAILED, ServerError, "鍵の生成に失敗した"},
    {PaymentError::UPDATE_USER_TOKEN_SAVE_KEYPAIR_FAILED, ServerError, "鍵の保存に失敗した"},
    {PaymentError::UPDATE_USER_TOKEN_MISSING_UUID, Reinstall, "端末にuuidがない"},
    {PaymentError::UPDATE_USER_TOKEN_MISSING_FINGERPRINT, Reinstall, "端末にfingerprintがない"},
    {PaymentError::REGISTER_MIGRATION_ACCOUNT_ERROR, ServerError, "サーバー側で何らかの問題が発生した場合"},
    {PaymentError::REGISTER_MIGRATION_ACCOUNT_INVALID_ACCOUNT, ServerError, "アカウントのフォーマットが不正である"},
    {PaymentError::QUERY_BALANCE_ERROR, ServerError, "残高の取得に失敗した"},
    {PaymentError::QUERY_BALANCE_LIST_ERROR, ServerError, "残高一覧の取得に失敗した"},
    {PaymentError::QUERY_TRANSACTION_HISTORY_ERROR, ServerError, "取引履歴の取得に失敗した"},
    {PaymentError::QUERY_PRODUCT_LIST_ERROR, ServerError, "商品一覧の取得に失敗した"},
    {PaymentError::QUERY_ORDER_PRODUCT_ID_NOT_EXIST, ImplError, "存在しないproduct_idが指定された"},
    {PaymentError::QUERY_ORDER_EXCEEDED_MAX_AMOUNT, ImplError, "ユーザーの課金上限を超過する為、購入を行えない"},
    {PaymentError::QUERY_ORDER_ERROR, ServerError, "注文の作成に失敗した"},
    {PaymentError::QUERY_ORDER_EXCEEDED_MAX_GEM_BALAMCE, ImplError, "ジェム残高の上限を超過する為、購入を行えない"},
    {PaymentError::QUERY_ORDER_REFUSED_IN_CLOSED_APP, ImplError, "クローズによる獲得停止状態のアプリ"},
    {PaymentError::QUERY_ORDER_NOT_SUPPORTED_COUNTRY, RegionOutOfService, "サポートされていない国または通貨です"},
    {PaymentError::QUERY_ORDER_EXPIRED_TICKET, ImplError, "同一の特典権のチケットがまだ有効な為、購入できない"},
    {PaymentError::QUERY_ORDER_TICKET_OVER_MAX_VALID_DAYS, ImplError,
     "指定したproduct_idのチケットを購入すると、通算のチケット有効期間が180日を超えてしまう為、購入できない"},
    {PaymentError::RESTORE_ORDER_NO_REMAIN_ORDER, ImplError, "復元する注文が残っていない"},
    {PaymentError::SUBMIT_PRODUCT_ID_IS_NOT_EXIST, ImplError, "購入したproduct_idが存在しない"},
    {PaymentError::SUBMIT_DUPLICATE_PURCHASE_ID, ServerError, "purchase_idが重複している"},
    {PaymentError::SUBMIT_INVALID_RECEIPT, ClientError, "レシートが不正である"},
    {PaymentError::SUBMIT_RECEIPT_VERIFICATION, ClientError, "レシートの検証に失敗した"},
    {PaymentError::SUBMIT_ERROR, ServerError, "購入の確定に失敗した"},
    {PaymentError::SUBMIT_DUMP_INVALID_PURCHASE, Retriable, "不正な購入を破棄した"},
    {PaymentError::SUBMIT_FAMILY_DEFFERED, Retriable, "保護者ユーザーの許可待ちである"},
    {PaymentError::SUBMIT_CANCELED, Retriable, "ユーザーが課金プロセスをキャンセルした"},
    {PaymentError::SUBMIT_STORE_TRANSACTION_FAILED, Retriable, "(iOSのみ)課金する権限がない場合"},
    {PaymentError::QUERY_PRODUCT_LIST_STORE_LIST_IS_EMPTY, ServerError, "ストアの商品一覧が空である"},
    {PaymentError::QUERY_ORDER_RESTORE_FAILED, ServerError, "注文の復元に失敗した"},
    {PaymentError::SUBMIT_INVALID_ORDER, ServerError, "注文が不正である"},
    {PaymentError::SUBMIT_FAILED_IN_DEBUG, ImplError, "デバッグ設定により失敗した"},
    {PaymentError::SUBMIT_INVALID_PRODUCT_ID, ImplError, "product_idが不正である"},
    {PaymentError::PAYMENT_NOT_PERMITTED, Retriable, "端末の課金機能が許可されていない"},
    {PaymentError::PAYMENT_INVALID_ARGUMENT, ClientError, "課金の引数が不正である"},
    {PaymentError::PAYMENT_LOCAL_HISTORY_DB_NOT_FOUND, ClientError, "端末に購入履歴のDBがない"},
    {PaymentError::VERIFY_AGE_CONTRADICT_AGE_GROUP_BIRTHDAY, ValidationError, "指定した年齢帯と誕生日が矛盾している"},
    {PaymentError::VERIFY_AGE_ERROR, ServerError, "年齢の確認に失敗した"},
    {PaymentError::REGISTER_AGE_CONTRADICT_AGE_GROUP_BIRTHDAY, ValidationError, "登録する年齢帯と誕生日が矛盾している"},
    {PaymentError::REGISTER_AGE_ERROR, ServerError, "年齢の登録に失敗した"},
    {PaymentError::QUERY_COUNTRY_ERROR, ServerError, "国の取得に失敗した"},
    {PaymentError::QUERY_COUNTRY_UNKNOWN_COUNTRY, ServerError, "国が不明である"},
    {PaymentError::QUERY_DEFAULT_PRODUCT_LIST_ERROR, ServerError, "既定の商品一覧の取得に失敗した"},
    {PaymentError::QUERY_TICKET_STATUS_ERROR, ServerError, "チケットの状態の取得に失敗した"},
    {PaymentError::QUERY_TICKET_STATUS_GET_AMENITY_FAILED, ServerError, "特典権の取得に失敗した"},
    {PaymentError::QUERY_PURCHASE_ALERT_PRODUCT_ID_NOT_EXIST, ImplError, "存在しないproduct_idが指定された"},
    {PaymentError::QUERY_PURCHASE_ALERT_ERROR, ServerError, "購入アラートの取得に失敗した"},
    {PaymentError::QUERY_PURCHASE_ALERT_REFUSED_IN_CLOSED_APP, ServerError, "クローズによる獲得停止状態のアプリ"},
    {PaymentError::QUERY_PURCHASE_ALERT_NOT_SUPPORTED_COUNTRY, RegionOutOfService,
     "サポートされていない国または通貨です"},
    {PaymentError::UPDATE_PURCHASE_ALERT_SETTING_ERROR, ServerError, "購入アラート設定の更新に失敗した"},
    {PaymentError::GET_PURCHASE_ALERT_SETTING_ERROR, ServerError, "購入アラート設定の取得に失敗した"},
};

// Depends on the category alone; what is particular to a code stays in the model's reason.
const char* InstructionFor(GameLibErrorCategory category) {
  // There is no default, so a compiler that checks switches over enums can point out a category
  // added without a text.
  switch (category) {
    case ImplError: return "実装エラー";
    // A wrong migration password and a birthday that contradicts the age group both end here, so
    // the text can't say which value was wrong.
    case ValidationError: return "入力値エラー";
    case OldVersionAppError: return "アプリのバージョンアップが必要です。";
    // The player reads the same whichever side is at fault; the model's category still tells the
    // two apart.
    case ClientError:
    case ServerError: return "システムに内部エラーが発生しました。";
    // A purchase that the player cancelled, or one that awaits a guardian's consent, is Retriable
    // as well, so the category alone doesn't mean that the server failed.
    case Retriable: return "アプリサーバで処理が完了しませんでした。再試行";
    // Only one code has this category, and its five minutes are written into the text; another
    // code with a different delay would need its own.
    case Wait: return "5分以内に同じリクエストを送信した";
    case InvalidUser: return "お客様のアプリは問題があるため、課金機能が使用できません。";
    // Given for a user who doesn't exist and for a call made while another is still being
    // processed.
    case Reboot: return "初期化に失敗しました。再起動";
    // The one text that asks something: whether to begin with a new player, as this one was moved
    // to another device.
    case ResetAuth: return "このユーザーは別の端末に引継ぎ済みです。新しいユーザーでゲームを開始しますか？";
    case Maintenance: return "メンテナンス中です。";
    // Stands for trouble with the ids of this installation: the device lacks its UUID or
    // fingerprint, or the x_uid could not be registered.
    case Reinstall: return "再インストールが必要です。";
    // Also what a player reads after too many wrong passwords, since locked migration codes and
    // accounts share this category with tokens that ran out.
    case ExpireToken: return "有効期限が切れました。";
    case RegionOutOfService: return "サービス対象外の地域です。";
    case LoginError: break;  // no code leads there
  }
  // Reached by LoginError and by a number outside the enum; the player's text is then empty.
  return "";
}

}  // namespace

// COMMON_MIGRATED_DEVICE, for example, finds the row with ResetAuth and takes its reason, and
// InstructionFor(ResetAuth) adds the question about a new player.
GameLibErrorModel GameLibErrorClassification::GetPaymentErrorModel(int errorCode) {
  // Its code 0 is not read: the model is built from the caller's errorCode, so the unknown number
  // isn't lost.
  static constexpr Error unknown{0, ServerError, "システムエラーが発生しました。"};
  const auto* found = std::ranges::find(errors, errorCode, &Error::code);
  // Refers to the row or to the constant without copying; both outlive the call.
  const Error& error = found == std::end(errors) ? unknown : *found;
  // A lost connection is Retriable like a failure on the server, but that category's text speaks
  // of the app server, so this code gets its own.
  const bool isNetworkError = errorCode == PaymentError::COMMON_NETWORK_ERROR;
  // The system isn't set here and keeps its default, Payment.
  return {.category = error.category,
          .paymentError = HolvetGameLib::PaymentError::Of(errorCode),
          .reason = error.reason,
          .instruction = isNetworkError ? "通信エラー" : InstructionFor(error.category)};
}

}  // namespace Korvo::GameLib
