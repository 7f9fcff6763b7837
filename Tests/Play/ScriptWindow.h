#pragma once

/// The button in the first row of a script's window. Those of the next rows follow.
constexpr int firstRow = 650001;
