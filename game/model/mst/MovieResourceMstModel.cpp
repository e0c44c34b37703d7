/*
 * Converts the time windows of movies to the device's clock, tells web addresses from plain
 * resource names, and picks the movies for the museum or those not loaded in advance.
 */
#include "game/model/mst/MovieResourceMstModel.h"

#include "framework/http/Url.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Mst {

DateTime MovieResourceMstModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime MovieResourceMstModel::EndTime() const { return EndOnDevicesClock((*this)->endTime); }
DateTime MovieResourceMstModel::MuseumStartTime() const {
  return ServerTime::GetConvertTimeFromJst((*this)->museumStartTime);
}
DateTime MovieResourceMstModel::MuseumEndTime() const { return EndOnDevicesClock((*this)->museumEndTime); }

// A name that is refused with invalid_argument simply isn't a web address; other exceptions still
// reach the caller.
bool MovieResourceMstModel::IsHttp() const try {
  return RemoteUrl((*this)->resourceName).IsHTTPorHTTPS();
} catch (const std::invalid_argument&) {
  return false;
}

std::vector<MovieResourceMstModel> MovieResourceMstModelRepository::GetIsNotPreDownloadMovieResourceMstList() {
  return GetWhere([](const Record& movie) { return movie.isPreDownLoad == 0; });
}

std::vector<MovieResourceMstModel> MovieResourceMstModelRepository::GetMuseumMovieResourceMstList() {
  // Only the museum's own window counts here, not the movie's start and end. IsOpenNow takes
  // Japan's times, so the columns go in unconverted.
  return GetWhere(
      [](const Record& movie) { return movie.isMuseum != 0 && IsOpenNow(movie.museumStartTime, movie.museumEndTime); });
}

}  // namespace Varek::Model::Mst
