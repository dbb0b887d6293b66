#pragma once
// How many of a step's spots are done. The total comes from the spots that are there.

struct SpotCount {
  int done = 0;
  int total = 0;
  int margin = 0;       // so many may be left out, since a finger never finds them all

  // One more; true when that finished the step, which happens once.
  bool Add() { return ++done == Needed(); }
  bool Complete() const { return done >= Needed(); }
  int Needed() const { return total - margin > 1 ? total - margin : 1; }
  void Restart(int newTotal) {
    done = 0;
    total = newTotal;
  }
};
