/*
 * Brings a file to a local path, from the network or from the device, as an operation that moves
 * on with each update. A download streams its pieces from the request's thread into a temporary
 * file beside the destination, while the updates watch for the end, for silence and for failure;
 * the file gets its real name only after a good end. A copy runs in the background and reports
 * through an inner operation that the updates poll. The address decides which of the two is made
 * and which scheduler gets it.
 */
#include "framework/http/FileDownloader.h"

#include <atomic>
#include <cmath>
#include <filesystem>
#include <fstream>

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/ConnectionOperation.h"
#include "framework/http/IConnectionConfig.h"

namespace fs = std::filesystem;

namespace Korvo {

// A bare file name has an empty parent path, for which there is nothing to create.
static void MakeFolderOf(const std::string& path) {
  if (const auto folder = fs::path(path).parent_path(); !folder.empty()) fs::create_directories(folder);
}

// Belongs to the network's thread, which may write a last piece after the operation has gone.
struct FileDownloadOperation::Receiver {
  std::ofstream file;
  size_t bufferSize;
  int64_t room;  // bytes that it may still have

  bool Receive(std::string_view piece) {
    static std::atomic<bool> warned;
    // The flag is shared by all downloads and exchanged atomically, so the warning appears once
    // per run even when several threads receive.
    if (piece.size() >= bufferSize && !warned.exchange(true))
      Log::Warning(
          "[FileDownloadOperation] buffer is full. Consider to increase "
          "IConnectionConfig.GetDownloaderBufferSize({})",
          bufferSize);
    // Deducted before the check, so that room stays negative and WasTooLarge can tell this failure
    // from others. With room for 10 bytes, pieces of 6 and 4 leave 0 and are written; one more
    // byte gives -1 and is refused.
    room -= std::ssize(piece);
    return room >= 0 && file.write(piece.data(), static_cast<std::streamsize>(piece.size()));
  }
};

FileDownloadOperation::FileDownloadOperation(std::string url, std::string destPath, WebHeaders headers,
                                             int64_t largestSize)
    : url(std::move(url)),
      destPath(std::move(destPath)),
      temporaryPath(this->destPath + ".part"),
      headers(std::move(headers)),
      largestSize(largestSize) {}

bool FileDownloadOperation::WasTooLarge() const { return receiver && receiver->room < 0; }

float FileDownloadOperation::Progress() const {
  const auto length = request ? request->ContentLength() : 0;
  return length > 0 ? static_cast<float>(request->BytesReceived()) / static_cast<float>(length) : 0;
}

void FileDownloadOperation::OnUpdate() {
  // Constructing the operation opens and sends nothing; the first update does.
  if (!request) Start();
  if (!request->IsDone()) {
    if (!silence.IsTooLong(request->BytesMoved())) return;
    // Drops the request and the unfinished part before the exception leaves.
    OnCancel();
    throw KorvoHttpException(KorvoHttpException::Reason::Timeout, "TimeOut");
  }
  // Closing writes out what is still buffered. If that fails, the stream turns false and Finish
  // treats the download as unwritable.
  receiver->file.close();
  // Both are copied out because the request is destroyed before Finish uses them.
  status = request->Status();
  const std::string error = request->Error();
  request = nullptr;
  Finish(error);
}

void FileDownloadOperation::Start() {
  auto config = DefaultContainer::Find<IConnectionConfig>();
  if (!config) config = MakePtr<ConnectionDefaultConfig>();
  MakeFolderOf(destPath);
  // An old part is truncated: a download starts from the first byte and never resumes.
  receiver = std::make_shared<Receiver>(std::ofstream(temporaryPath, std::ios::binary | std::ios::trunc),
                                        static_cast<size_t>(config->GetDownloaderBufferSize()), largestSize);
  if (!receiver->file) ThrowUnwritable();
  // A watch counts from its own construction. A fresh one leaves out the time between making the
  // operation and starting it.
  silence = {};
  // The lambda shares the receiver instead of pointing to the operation. The time-out is rounded
  // up, since a plain cast would turn 0.5 seconds into 0.
  request = std::make_unique<WebRequest>(WebRequest::Options{
      .url = url,
      .headers = headers,
      .receive = [receiver = receiver](std::string_view piece) { return receiver->Receive(piece); },
      .receiveBufferSize = static_cast<long>(receiver->bufferSize),
      .stallSeconds = static_cast<long>(std::ceil(SoundTimeout(config->GetRequestTimeout()))),
  });
}

void FileDownloadOperation::Finish(const std::string& error) {
  using enum KorvoHttpException::Reason;
  if (error.empty() && status < 400 && receiver->file) {
    // The part lies in the same folder as the destination, so renaming it needs no copy of the
    // data.
    fs::rename(temporaryPath, destPath);
    SetResultStatus(OperationResultStatus::Succeeded);
    return;
  }
  RemovePart();
  // A file that grew too large leaves the stream good, so it passes here and becomes a DecodeError
  // below. Otherwise 404 gives ClientError, 503 ServerError, and an error with a status below 400
  // Unknown.
  if (!receiver->file) ThrowUnwritable();
  const auto reason = WasTooLarge() ? DecodeError : status < 400 ? Unknown : status < 500 ? ClientError : ServerError;
  SetError(
      std::make_exception_ptr(KorvoHttpException(reason, error.empty() ? std::to_string(status) + " dummy" : error)));
}

void FileDownloadOperation::ThrowUnwritable() const {
  throw fs::filesystem_error("Can't write", temporaryPath, std::make_error_code(std::errc::io_error));
}

void FileDownloadOperation::RemovePart() const {
  // With an error code remove doesn't throw, so a failed removal can't hide the failure being
  // reported.
  std::error_code ignored;
  fs::remove(temporaryPath, ignored);
}

bool FileDownloadOperation::OnCancel() {
  if (!request) return true;
  request = nullptr;
  RemovePart();
  return true;
}

void FileCopyOperation::OnUpdate() {
  // The first update starts the copy; the later ones only pass its outcome on.
  if (copy) {
    if (copy->HasError()) SetError(copy->Error());
    if (copy->IsSucceeded()) SetResultStatus(OperationResultStatus::Succeeded);
    return;
  }
  copy = MakePtr<BasicOperation>();
  // The task holds its own paths and a share of the inner operation, so it can finish after this
  // operation has gone.
  Background::Run([copy = copy, srcPath = srcPath, destPath = destPath] {
    try {
      MakeFolderOf(destPath);
      fs::copy_file(srcPath, destPath);
      copy->SetResultStatus(OperationResultStatus::Succeeded);
    } catch (...) {
      copy->SetError(std::current_exception());
    }
  });
}

Ptr<BasicOperation> FileDownloader::Start() {
  if (srcUrl->IsLocalPath()) {
    // An address that calls itself local must also implement ILocalUrl. The headers play no part
    // in a copy.
    const auto local = srcUrl.As<ILocalUrl>();
    const auto copy = MakePtr<FileCopyOperation>(local->LocalPath(), destPath);
    DefaultOperationScheduler::Enqueue(copy);
    return copy;
  }
  const auto download = MakePtr<FileDownloadOperation>(srcUrl->AbsoluteUrl(), destPath, headers);
  ConnectionOperationScheduler::Enqueue(download);
  return download;
}

}  // namespace Korvo
