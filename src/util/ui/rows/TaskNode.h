#pragma once

class CZAVNode;
struct TaskRecord;

namespace YRUIUtils {

/// The main scene's task button, the style "task_node" of the layouts: the current main-line task, and
/// whether it is new or done. It is hidden while there is none.
void SetTaskNodeByTaskInfo(CZAVNode& taskNode, const TaskRecord* task);

}  // namespace YRUIUtils
