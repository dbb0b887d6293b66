#pragma once
// How a simulated service answers. Every answer comes later, between frames, never inside the call
// that asks for it.
//
//   network.interstitial.load.next = {Reply::Fail, Reply::Fail};   // the next two loads fail
//   network.interstitial.load.usual = {Reply::Succeed, 2};         // the others succeed after 2 s
#include <deque>
#include <functional>

struct Reply {
  enum Kind { Succeed, Fail, Nothing /* an answer without content */, Never };
  Kind kind = Succeed;
  float delay = 0;  // seconds of real time
  Reply(Kind kind = Succeed, float delay = 0) : kind(kind), delay(delay) {}
};

struct Script {
  Reply usual;
  float chance = 1;        // share of the usual answers that are as told; the others fail
  std::deque<Reply> next;  // for the coming calls, one each
  int calls = 0;           // so far

  Reply Take();  // of one call
  // Takes the reply of one call and hands its kind over when its time has come.
  void Answer(std::function<void(Reply::Kind)> deliver);
};
