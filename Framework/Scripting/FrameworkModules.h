#pragma once

namespace Zentik
{
/// Opens the reader of layouts and the framework's classes to the scripts.
void openFrameworkModules();
}
