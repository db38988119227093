/*
 * Starts only a looping animation by itself; InitWithSWFRelativePath returns true in either case.
 */
#include "engine/nodes/CZAVSWFNode.h"

CZAVSWFNode::CZAVSWFNode() : TimedAnimation(1.2, {120, 120}) {}

bool CZAVSWFNode::InitWithSWFRelativePath(std::string_view path, bool loop) {
  SetPath(path);
  SetRepeats(loop);
  if (loop) Play();
  return true;
}
