#pragma once
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::FaceDivination {

struct TweetResultRes {
  bool success{};
  std::string message;
  RECORD(TweetResultRes, success, message)
};

struct CheckTweetedRes {
  bool success{};  // the reward has been claimed already
  std::string message;
  RECORD(CheckTweetedRes, success, message)
};

struct FaceDivinationApi {
  // Rewards the player for his first post.
  static constexpr PlainCall<TweetResultRes> TweetResult{"/api/face_divination/tweet_result"};
  static constexpr PlainCall<CheckTweetedRes> CheckTweeted{"/api/face_divination/check_tweeted"};
};

}  // namespace Varek::Net::Http::FaceDivination

namespace Varek {
using Net::Http::FaceDivination::FaceDivinationApi;
}
