#pragma once

/// Builds the game's shader programs and keeps them by name in the engine's shader cache, in place of older ones.
/// True in any case: a program that fails leaves its users without it.
bool initShaderLib();
