// The font library keeps what it found for the whole run, out of the leak checker's sight.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig"; }
