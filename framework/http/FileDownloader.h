#pragma once
#include <memory>

#include "framework/common/OperationScheduler.h"
#include "framework/http/SilenceWatch.h"
#include "framework/http/Url.h"
#include "framework/http/WWW.h"

namespace Korvo {

// Fetches a file into a local path. It takes its place when it is whole: a failure leaves the file that was there.
class FileDownloadOperation : public BasicOperation {
 public:
  static constexpr int64_t LargestFile = int64_t{1} << 30;  // the longest movies have a tenth

  // It fails when the host keeps silent, and as soon as more bytes come than the largest size.
  FileDownloadOperation(std::string url, std::string destPath, WebHeaders headers, int64_t largestSize = LargestFile);
  float Progress() const;  // 0 until the length is known
  int64_t BytesReceived() const { return request ? request->BytesReceived() : 0; }
  // Once it is done. Its error is a KorvoHttpException, or a filesystem_error when the device can't take the file.
  int Status() const { return status; }
  bool WasTooLarge() const;

 protected:
  void OnUpdate() override;
  bool OnCancel() override;

 private:
  struct Receiver;
  void Start();
  void Finish(const std::string& error);
  void RemovePart() const;
  [[noreturn]] void ThrowUnwritable() const;

  std::string url, destPath, temporaryPath;
  WebHeaders headers;
  int64_t largestSize;
  int status = 0;
  SilenceWatch silence;
  std::shared_ptr<Receiver> receiver;
  std::unique_ptr<WebRequest> request;
};

// Copies a file beside the main thread; one that exists already is an error.
class FileCopyOperation : public BasicOperation {
 public:
  FileCopyOperation(std::string srcPath, std::string destPath)
      : srcPath(std::move(srcPath)), destPath(std::move(destPath)) {}

 protected:
  void OnUpdate() override;

 private:
  std::string srcPath, destPath;
  Ptr<BasicOperation> copy;
};

// Fetches or copies, whichever the address asks for.
class FileDownloader {
 public:
  FileDownloader(Ptr<IUrl> srcUrl, std::string destPath, WebHeaders headers = {})
      : srcUrl(std::move(srcUrl)), destPath(std::move(destPath)), headers(std::move(headers)) {}
  Ptr<BasicOperation> Start();

 private:
  Ptr<IUrl> srcUrl;
  std::string destPath;
  WebHeaders headers;
};

}  // namespace Korvo
