/*
 * Answers requests from local files, with one script deciding for texts and pictures alike. The
 * caller gets an unfinished request at once; the answer fills it later and sets done last. A reply
 * of Never leaves done false for good.
 */
#include "simulated/web.h"

#include <fstream>
#include <sstream>

#include "engine/world/world.h"

Web& Web::Live() { return World::Live().Its<Web>(); }

std::shared_ptr<const WebRequest> Web::GetText(const std::string& address) {
  // Owned by the caller and the pending answer together, so either may let go first.
  const auto request = std::make_shared<WebRequest>();
  answers.Answer([this, request, address](Reply::Kind kind) {
    // Looked up when the answer comes, so a file entered meanwhile counts.
    const auto file = files.find(address);
    std::ifstream in;
    if (kind == Reply::Succeed && file != files.end()) in.open(file->second, std::ios::binary);
    if (in.is_open()) {
      std::ostringstream text;
      text << in.rdbuf();
      request->text = text.str();
    } else {
      request->error = "cannot reach " + address;
    }
    request->done = true;
  });
  return request;
}

std::shared_ptr<const PictureRequest> Web::GetPicture(const std::string& address) {
  const auto request = std::make_shared<PictureRequest>();
  answers.Answer([this, request, address](Reply::Kind kind) {
    const auto file = files.find(address);
    if (kind == Reply::Succeed && file != files.end()) request->pixels = LoadPng(file->second);
    if (request->pixels.width == 0) request->error = "cannot reach " + address;
    request->done = true;
  });
  return request;
}
