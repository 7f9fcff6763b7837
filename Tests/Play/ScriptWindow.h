#pragma once

// Buttons of a script's window

constexpr int closeWindow = 650000;
constexpr int firstRow = 650001; ///< those of the next rows follow
