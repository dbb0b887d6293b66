#pragma once
// The program's log: plain lines on standard output, errors on standard error.
#include <functional>
#include <string>
#include <vector>

void Log(const std::string& text);
void LogError(const std::string& text);

// While one lives, log lines are kept here instead of being printed. For tests.
class LogCapture {
 public:
  LogCapture();
  ~LogCapture();
  LogCapture(const LogCapture&) = delete;

  std::vector<std::string> lines;
  std::vector<std::string> errors;
  bool Has(const std::string& part) const;  // among the plain lines
  bool HasError(const std::string& part) const;

 private:
  LogCapture* outer;
};

// Runs it; what it throws is logged with `where` and goes no further. True when nothing was thrown.
bool Guarded(const std::string& where, const std::function<void()>& run);
