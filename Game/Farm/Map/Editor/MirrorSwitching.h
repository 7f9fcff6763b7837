#pragma once

namespace Zentik
{
class IDataObject;
}

/// Whether an object of the main area also waits in the layout's hub, so that the farm can't change to it.
bool hasLayoutConflict(Zentik::IDataObject* layout);
/// Loads the farm anew with the layout. False when no load can begin now; then nothing has changed.
bool switchToLayout(int layout, bool leavesFarm);
