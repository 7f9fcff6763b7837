#pragma once

/// Brings what the game adds into the engine: the runtime atlas, compressed pictures with alpha, copies of loaded
/// layouts, and binary skeletons. Called once, before the first picture is loaded.
void installEngineAdditions();
