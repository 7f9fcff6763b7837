#pragma once

namespace Zentik
{
/// Opens the framework's classes to the scripts, module after module.
void openFrameworkModules();
}
