#pragma once
// Web requests, answered from a table of local files. Wait for one in a routine:
//
//   const auto request = Web::Live().GetText(address);
//   const Until answered{[request] { return request->done; }};
//   co_await answered;
#include <filesystem>
#include <map>
#include <memory>
#include <string>

#include "engine/picture/texture.h"
#include "simulated/script.h"

struct WebRequest {
  bool done = false;
  std::string error;  // empty: it succeeded
  std::string text;
};
struct PictureRequest {
  bool done = false;
  std::string error;
  Pixels pixels;
};

class Web {
 public:
  static Web& Live();
  std::map<std::string, std::filesystem::path> files;  // by address; any other address fails
  Script answers;
  std::shared_ptr<const WebRequest> GetText(const std::string& address);
  std::shared_ptr<const PictureRequest> GetPicture(const std::string& address);
};
