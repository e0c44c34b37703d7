/*
 * Sends an account id and a password to the game's server, either to create the transfer id or to
 * carry out the transfer. Both methods post the same request type and differ only in the URL.
 * Nothing is written to the local tables here; the caller gets success and a list of coded
 * messages.
 */
#pragma once
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::Transfer {

// What the forms and the server find wrong with an id and a password.
enum TransferErrorCode {
  NoError = 0,
  // Values without a number count on from the one above: this group runs 2001 to 2003, the
  // password's 3001 to 3003, the last 4003 to 4006. A new entry in the middle would shift those
  // after it.
  EmptyIdError = 2001,
  NonAlphaNumericOrLenghtIdError,
  ForbiddenPatternIdError,
  EmptyPasswordError = 3001,
  NonAlphaNumericOrLenghtPasswordError,
  ForbiddenPatternPasswordError,
  InvalidIdOrPasswordError = 4003,
  SameAccountError,
  NoAccountError,
  TransferError
};

// The move of an account by the game's own server, without the partner.
struct TransferApi {
  static constexpr const char* CreateTransferIdUrl = "/api/transfer/create_transfer_id";
  static constexpr const char* ExecuteTransferUrl = "/api/transfer/execute_transfer";

  // Filled by position below. Both fields are strings, so a changed order would still compile and
  // send the password as the account.
  struct TransferReq {
    std::string transferAccount, transferPassword;
    RECORD(TransferReq, transferAccount, transferPassword)
  };
  struct MessageRecord {
    int code{};
    std::string message;
    RECORD(MessageRecord, code, message)
  };
  struct TransferRes {
    bool success{};
    std::vector<MessageRecord> messageList;
    RECORD(TransferRes, success, messageList)
  };

  static auto CreateTransferId(const std::string& transferAccount, const std::string& transferPassword,
                               AnswerCallback<TransferRes> callback = {}, ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<TransferRes>(CreateTransferIdUrl, TransferReq{transferAccount, transferPassword},
                                                callback, onError);
  }
  static auto ExecuteTransferId(const std::string& transferAccount, const std::string& transferPassword,
                                AnswerCallback<TransferRes> callback = {}, ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<TransferRes>(ExecuteTransferUrl, TransferReq{transferAccount, transferPassword},
                                                callback, onError);
  }
};

}  // namespace Varek::Net::Http::Transfer
