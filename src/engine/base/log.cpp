/*
 * Sends lines to the standard streams, or to the innermost LogCapture while one lives. A capture
 * puts itself in the shared pointer and restores the one before it when it goes, so captures must
 * end in reverse order. Guarded turns exceptions into error lines by the same path.
 */
#include "engine/base/log.h"

#include <algorithm>
#include <cstdio>
#include <exception>

namespace {
LogCapture* capture = nullptr;

bool Contains(const std::vector<std::string>& lines, const std::string& part) {
  return std::any_of(lines.begin(), lines.end(),
                     [&](const std::string& line) { return line.find(part) != std::string::npos; });
}
}  // namespace

void Log(const std::string& text) {
  if (capture) {
    capture->lines.push_back(text);
  } else {
    std::printf("%s\n", text.c_str());
  }
}

void LogError(const std::string& text) {
  if (capture) {
    capture->errors.push_back(text);
  } else {
    std::fprintf(stderr, "error: %s\n", text.c_str());
  }
}

LogCapture::LogCapture() : outer(capture) { capture = this; }
LogCapture::~LogCapture() { capture = outer; }
bool LogCapture::Has(const std::string& part) const { return Contains(lines, part); }
bool LogCapture::HasError(const std::string& part) const { return Contains(errors, part); }

bool Guarded(const std::string& where, const std::function<void()>& run) {
  try {
    run();
    return true;
  } catch (const std::exception& fault) {
    LogError(where + ": " + fault.what());
  } catch (...) {
    // Catches thrown values that are no std::exception and so have no text to log.
    LogError(where + ": unknown fault");
  }
  return false;
}
