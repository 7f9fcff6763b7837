#pragma once

/// The next time that the server says is taken, however far it is from the present one. The farm is loaded anew with
/// it.
void forgetServerTime();
