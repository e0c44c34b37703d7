#pragma once
#include <algorithm>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::ResourceFile {

// Movies that the home screen has yet to play.
struct LoginMovieValue : StoredValueBase {
  std::vector<int> loginMovieResourceMstIdList;

  // Behind those that wait, and each only once. Stores nothing.
  void Add(const std::vector<int>& ids) {
    for (const int id : ids)
      if (!std::ranges::count(loginMovieResourceMstIdList, id)) loginMovieResourceMstIdList.push_back(id);
  }

  RECORD(LoginMovieValue, loginMovieResourceMstIdList)
};

// Before its popups.
struct LoginMovieOrderAValue : LoginMovieValue {
  static LoginMovieOrderAValue GetValue() { return StoredValueBase::GetValue<LoginMovieOrderAValue>(); }
  static void DeleteValue() { Kvs::Instance().Delete<LoginMovieOrderAValue>(); }

  RECORD(LoginMovieOrderAValue)
};

// After the announcements.
struct LoginMovieOrderBValue : LoginMovieValue {
  static LoginMovieOrderBValue GetValue() { return StoredValueBase::GetValue<LoginMovieOrderBValue>(); }
  static void DeleteValue() { Kvs::Instance().Delete<LoginMovieOrderBValue>(); }

  RECORD(LoginMovieOrderBValue)
};

struct MovieCacheValue : StoredValueBase {
  std::map<std::string, DateTime> cachedMovieLog;  // when each downloaded movie was last played

  RECORD(MovieCacheValue, cachedMovieLog)
};

}  // namespace Varek::Data::ResourceFile
