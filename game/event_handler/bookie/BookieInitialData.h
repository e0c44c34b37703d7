#pragma once
#include "game/model/bookie/BookieModel.h"

// What the screens behind "BookieTop" are opened with.
namespace Varek::Controller::Bookie {

struct BookieBetInitialData {
  Ptr<BookieModel> bookieModel;
};
struct BookieDetailInitialData {
  Ptr<BookieModel> bookieModel;
};
struct BookieHistoryInitialData {
  Ptr<BookieModel> bookieModel;
};
struct BookieHistoryDetailInitialData {
  Ptr<BookieModel> bookieModel;
  int DayNum{};
};

}  // namespace Varek::Controller::Bookie
